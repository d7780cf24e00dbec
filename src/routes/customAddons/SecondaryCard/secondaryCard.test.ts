import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { heldServiceCards } from '@mall/stock/money/serviceCards'
import { serviceOrders } from '@mall/stock/orders/serviceOrders'
import { writeOffs } from '@mall/stock/orders/writeOffs'
import { payFromBalance } from '@tests/accountSteps'
import { openApp, type OpenApp } from '@tests/kit'
import { secondaryCardApi } from './api'

const folder = '/customAddons/SecondaryCard'
const card = 'secondary_card_id=7&order_no=SC1'
const stores = [
  {
    id: 4,
    store_name: '青禾理疗馆',
    address: '文三路478号',
    latitude: 30.2,
    longitude: 120.1,
    shop_mobile: '0571-1',
  },
]

it('shows a store on the map and calls it without leaving the list, and books a service there', async () => {
  answer(secondaryCardApi.stores, () => ({ list: stores, page_count: 1 }))
  const app = await openApp(`${folder}/storeList?${card}`, { as: 'shopper' })
  expect(app.text).toContain('文三路478号 营业时间 -- - --')
  await app.tap('文三路478号')
  await app.tap('复制地址')
  await app.tap('联系')
  await app.tap('复制号码')
  expect(app.route).toBe(`${folder}/storeList`)
  await app.tap('青禾理疗馆')
  await app.tap('到店服务')
  expect(app.route).toBe('/plugins2/reserveService/technicianSelect')
  expect(app.query).toEqual({
    service_type: '2',
    secondary_card_id: '7',
    order_no: 'SC1',
    reservation_service_type: '2',
    store_id: '4',
    storeData: JSON.stringify(stores[0]),
  })
  // That page has located the phone.
  await app.back()
  await app.back()
  const [last] = app.mall.callsOf(secondaryCardApi.stores).slice(-1)
  expect([app.route, last?.query.latitude]).toEqual([`${folder}/storeList`, expect.stringMatching(/\d/)])
})

it.each([
  [stores, '4'],
  [[], undefined],
])('books a home visit with the first of %j, also when they come late', async (list, store_id) => {
  answer(secondaryCardApi.stores, () => ({ list }))
  const mall = new Mall()
  const reply = mall.hold(secondaryCardApi.stores)
  const app = await openApp(`${folder}/serviceType?${card}`, { as: 'shopper', mall })
  await app.tap('上门服务')
  reply()
  await app.settle()
  expect(app.query).toMatchObject({ reservation_service_type: '1' })
  expect([app.query?.store_id, app.query?.storeData]).toEqual([store_id, undefined])
})

const usesLeft = ({ mall }: OpenApp) => mall.of(heldServiceCards).held.find(({ no }) => no === 'SC1')?.left

it('sells a card once, though its payment was put off, and makes another of a code', async () => {
  const app = await openApp(`${folder}/cardList`, { as: 'shopper' })
  await app.tap('衣橱整理 5 次卡')
  await app.tap('立刻开通')
  await app.tap('关闭')
  await app.tap('立刻开通')
  await payFromBalance(app)
  expect(app.mall.callsOf(secondaryCardApi.order)).toHaveLength(1)
  expect([app.route, app.has('衣橱整理 5 次卡')]).toEqual([`${folder}/myCardList`, true])

  const held = app.mall.of(heldServiceCards).held.length
  await app.tap('兑换次卡')
  await app.type('请输入兑换码', 'QH2027')
  await app.doubleTap('立即兑换')
  await app.wait(1000)
  expect(app.route).toBe(`${folder}/myCardList`)
  expect(app.mall.of(heldServiceCards).held).toHaveLength(held + 1)
})

it('orders no card for another price than the one that is shown', async () => {
  const app = await openApp(`${folder}/cardDetail?id=1`, { as: 'shopper' })
  const card = await secondaryCardApi.card({ id: 1 })
  answer(secondaryCardApi.card, () => ({ ...card, price: '1.00' }))
  await app.tap('立刻开通')
  expect([app.mall.callsOf(secondaryCardApi.order), app.has('价格已更新，请确认后再提交')]).toEqual([
    [],
    true,
  ])
  await app.tap('立刻开通')
  expect(app.text).toContain('￥1.00')
  expect(app.mall.callsOf(secondaryCardApi.order)).toHaveLength(1)
})

/** Books one use of the demo's card, and goes to the booking's page in the store's back office. */
async function bookInStore() {
  const holder = await openApp(`${folder}/myCardDetail?id=1`, { as: 'shopper' })
  await holder.tap('青禾茶馆·华星时代广场店')
  await holder.tap('到店服务')
  await holder.tap('确认选择（门店分配）')
  await holder.wait(1000)
  expect([holder.route, usesLeft(holder)]).toEqual([`${folder}/myCardDetail`, 8])
  const { mall } = holder
  const store = await openApp(`${folder}/storeOrder/list`, { staff: 'store', mall })
  await store.tap('待接单')
  await store.tap('查看详情')
  return store
}

/** What the holder of the newest booking shows. */
function codeOf({ mall }: OpenApp) {
  const [booking] = mall.of(serviceOrders).all
  return booking ? mall.of(writeOffs).codeOf(booking.order) : ''
}

it('lets the store take a booking, and write off as many uses as were had', async () => {
  const store = await bookInStore()
  await store.tap('确认订单')
  await store.tap('接单')
  await store.tap('扫码核销')
  await store.type('输入二维码或条形码的内容', codeOf(store))
  await store.tap('确认')
  expect(store.route).toBe(`${folder}/writeoffDetail`)
  document.querySelector<HTMLElement>('.van-stepper__plus')?.click()
  await store.settle()
  await store.doubleTap('确认核销')
  expect([store.has('已核销'), store.has('确认核销'), usesLeft(store)]).toEqual([true, false, 7])
  await store.back()
  expect(store.text).toContain('待验收')
})

it('has its code taken also where the store writes off what is collected', async () => {
  const store = await bookInStore()
  await store.tap('确认订单')
  await store.tap('接单')
  await store.open('/plugins2/Store/writeoff/index?type=admin')
  await store.type('请输入核销码', codeOf(store))
  await store.tap('提交核销码')
  expect([store.route, store.has('确认核销')]).toEqual([`${folder}/writeoffDetail`, true])
})

it('gives the use back when the store refuses, which takes a reason', async () => {
  const store = await bookInStore()
  await store.tap('确认订单')
  await store.tap('拒单')
  expect(store.text).toContain('请输入拒绝原因')
  await store.type('拒绝的话请输入拒绝原因', '当天店休')
  await store.tap('拒单')
  expect([store.has('已取消'), usesLeft(store)]).toEqual([true, 9])
})
