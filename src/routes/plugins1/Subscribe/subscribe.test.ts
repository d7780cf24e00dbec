import { expect, it } from 'vitest'
import { useRootStore } from '@/store/root'
import { addonCalls } from '@/utils/api/addons'
import { Mall } from '@mall/index'
import { payFromBalance } from '@tests/accountSteps'
import { openApp, type OpenApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { subscribeApi } from './api'

const list = '/plugins1/Subscribe/index'
const stores = '/plugins1/Subscribe/storeList?Id=2001&time=2027-01-02 09:00:00'

async function chooseTime(app: OpenApp) {
  await app.tap('下一步')
  await app.tap('确认')
}

/** On a phone that knows where it is. */
function openPlaced(address: string) {
  localStorage.clear()
  localStorage.setItem('comLocation', JSON.stringify({ lat: 30.27, lng: 120.16, address: '武林广场' }))
  return openApp(address, { as: 'shopper', freshPhone: false })
}

it('brings the list up to date each time it shows, as far as it was read', async () => {
  const mall = new Mall()
  const app = await openApp(list, { as: 'shopper', mall })
  await app.reachBottom()
  await app.tap('活动规则')
  await app.back()
  const asked = mall.callsOf(subscribeApi.index).map(({ query }) => [query.cate_id, query.page])
  expect(asked).toEqual([
    ['', '1'],
    ['', '2'],
    ['', '1'],
    ['', '2'],
  ])
})

it.each([
  ['a store', 0, addonCalls.subscribe.storeCreate, { active_id: 6003, data: { store_id: 1 } }],
  ['the mall', 1, addonCalls.subscribe.create, { active_id: 5003, data: { from: 'SubscribeGoods' } }],
] as const)('reserves goods of %s with its order, for a time', async (_, row, create, order) => {
  const app = await openPlaced(`${list}?cate_id=1`)
  await app.tap('正山小种 松烟香', row)
  await app.tap('立即购买')
  await app.tap('100g 罐装')
  await app.tap('立即购买')
  await app.tap('提交订单')
  expect(app.text).toContain('请选择预约时间')
  await app.tap('预约时间')
  await chooseTime(app)
  await app.tap('提交订单')
  const sent = { ...order, appointment_time: '2027-01-02 09:00' }
  expect(app.mall.callsOf(create).map(({ query }) => query)).toMatchObject([sent])
})

it('reserves a service in a store, which is paid there', async () => {
  const app = await openPlaced(list)
  await app.tap('中式茶席体验课')
  await app.tap('我要预约')
  await chooseTime(app)
  expect(app.query).toEqual({ Id: '2001', time: '2027-01-02 09:00:00' })
  expect(app.text).toContain('4.7 分 0.85 km')

  await app.tap('选择')
  await app.tap('关闭')
  await app.tap('选择', 1)
  const wanted = { active_id: 2001, appointment_time: '2027-01-02 09:00:00' }
  expect(app.mall.callsOf(subscribeApi.payNum).map(({ query }) => query)).toEqual([
    { ...wanted, store_id: 4 },
    { ...wanted, store_id: 2 },
  ])
  await payFromBalance(app, '128.00')
  expect(app.route).toBe('/plugins1/Subscribe/payResult')
  expect(app.text).toMatch(/预约成功.*2027-01-02 09:00:00.*黄龙体育中心店/)
  await app.tap('返回活动列表')
  await app.tap('预约记录')
  expect(app.text.match(/预约编号/g)).toHaveLength(2)
})

it('takes the money for a service without a store where it is reserved', async () => {
  const app = await openPlaced('/plugins1/Subscribe/detail?id=2002&from=SubscribeGoods')
  app.mall.refuseNext(subscribeApi.payNum, '该时间已约满')
  await app.tap('我要预约')
  await chooseTime(app)
  expect(app.text).toContain('该时间已约满')
  await app.tap('我要预约')
  await chooseTime(app)
  await payFromBalance(app, '39.00')
  expect(app.text).toContain('预约成功')
})

it('leaves goods to the pages on which they are reserved', async () => {
  const app = await openApp('/plugins1/Subscribe/detail?id=5003')
  expect(app.text).toContain('正山小种 松烟香')
  expect(app.has('我要预约')).toBe(false)
})

it('asks once for a place where none is known, and sorts the stores by it', async () => {
  const app = await openApp(stores, { as: 'shopper' })
  const asked = () => app.mall.callsOf(subscribeApi.storeList).map(({ query }) => [query.lat, query.lng])
  await app.wait(500)
  await app.tap('市民中心')
  expect(asked()).toEqual([
    ['', ''],
    ['30.2461', '120.2102'],
  ])
  await app.wait(5000)
  expect(localStorage).toMatchObject({ lat: '30.2461', Store_address: '市民中心' })
})

it('opens no map over the cashier of who has chosen a store before they are asked for their place', async () => {
  const app = await openApp(stores, { as: 'shopper' })
  const reserve = app.mall.hold(subscribeApi.payNum)
  await app.tap('选择')
  await app.wait(500)
  reserve()
  await app.settle()
  expect([app.has('收银台'), app.has('市民中心')]).toEqual([true, false])
})

it('keeps where the phone is, under the name of that place', async () => {
  const app = await openPlaced(stores)
  expect(app.has('选择位置')).toBe(false)
  const { lat, Store_address } = localStorage
  expect([Number(lat), Store_address]).toEqual([expect.closeTo(30.2718, 3), '体育场路229号'])
  phone.position = undefined
  await app.open(stores)
  expect(useRootStore().location?.address).toBe('体育场路229号')
})
