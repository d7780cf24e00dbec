import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { payFromBalance } from '@tests/accountSteps'
import { openApp, type OpenApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { signOut } from '@/utils/session/session'
import { brandFoodApi } from './api'
import { addressIdEntry, cartEntry, cityIdEntry, emptyCart, storeListEntry } from './storage'

const folder = '/customAddons3/BigBrandOrdering'
const hangzhou = { region: '浙江省杭州市西湖区', id: '11', street: '文三路 478 号青禾公寓 2 幢 1203 室' }
const nanjing = { region: '江苏省南京市秦淮区', id: '16', street: '贡院街 152 号听雨楼 3 层' }

async function openChain() {
  const app = await openApp(`${folder}/index?brand=lk`, { as: 'shopper' })
  await app.tap('我已知晓并同意')
  return app
}

async function chooseAddress(app: OpenApp, { region, street }: typeof hangzhou, former = '请选择收货地址') {
  await app.tap(former)
  await app.tap(region + street)
}

const fillCart = () => cartEntry.set({ ...emptyCart(), totalCount: 1 })

it('leads to the stores of the address’s city, and of another one', async () => {
  const app = await openChain()
  await app.tap('立即前往')
  expect(app.text).toContain('请先选择收货地址~')
  await chooseAddress(app, hangzhou)
  await app.tap('立即前往', 1)
  expect(app.query).toMatchObject({ cityId: hangzhou.id, currentCity: '杭州市', shopping_type: '2' })
  expect(app.text).toMatch(/瑞幸（华星时代广场店）.*瑞幸（黄龙体育中心店）/)
  await app.tap('分享')
  await app.tap('复制链接')
  expect(phone.clipboard).toContain(`${folder}/index?`)
  expect(phone.clipboard).not.toContain('address_id')

  await app.type('请输入门店名称搜索', '河坊街')
  await app.tap('搜索')
  expect(app.text).not.toContain('华星时代广场店')
  await app.type('请输入门店名称搜索', '')
  await app.tap('杭州市')
  await app.type('请输入城市名称搜索', '南京')
  await app.tap('搜索')
  await app.tap('南京市')
  await app.wait(500)
  fillCart()
  await app.tap('瑞幸（夫子庙店）')
  expect(app.route).toBe(`${folder}/shopGoods`)
  expect(app.query).toMatchObject({
    brand: 'lk',
    storeCode: 'LK1011',
    cityId: nanjing.id,
    shopping_type: '2',
  })
  await app.back()
  expect(cartEntry.get().totalCount).toBe(0)

  await app.tap('我的订单')
  await app.tap('门店列表')
  expect([app.route, app.query?.cityId]).toEqual([`${folder}/bigBrandOrder`, hangzhou.id])
})

it.each([[[]], [{}]])('asks for an address where the mall writes that there is none as %j', async (none) => {
  answer(brandFoodApi.getAddressInfo, () => none as never)
  const app = await openChain()
  expect([app.has('请选择收货地址'), app.has('获取城市列表失败')]).toEqual([true, false])
})

it('forgets store and city with the former address, also where the new city isn’t found', async () => {
  const app = await openChain()
  await chooseAddress(app, hangzhou)
  fillCart()
  await chooseAddress(app, hangzhou, hangzhou.street)
  expect([cityIdEntry.get(), cartEntry.get().totalCount]).toEqual([hangzhou.id, 1])

  app.mall.lose(brandFoodApi.getCityCode)
  await chooseAddress(app, nanjing, hangzhou.street)
  expect([cityIdEntry.get(), cartEntry.get().totalCount]).toEqual(['', 0])
  await app.tap('立即前往')
  expect(app.query).toMatchObject({ currentCity: '南京市', cityId: nanjing.id, shopping_type: '1' })
})

it('asks for another address where the chosen one has been deleted', async () => {
  const app = await openChain()
  addressIdEntry.set('999')
  await app.open(`${folder}/bigBrandOrder`, { brand: 'lk' })
  expect(app.text).toContain('地址已失效')
  await app.wait(1000)
  expect(app.route).toBe(`${folder}/index`)
  expect(addressIdEntry.get()).toBe('')
})

it('keeps nothing of an address when its owner signs out', async () => {
  const app = await openChain()
  await chooseAddress(app, hangzhou)
  await app.tap('立即前往', 1)
  expect(storeListEntry.get()).toContain('address_id')
  signOut()
  expect([addressIdEntry.get(), cityIdEntry.get(), storeListEntry.get()]).toEqual(['', '', ''])
})

it('pays an order, and gives the money back before the chain has begun', async () => {
  const app = await openApp(`${folder}/orderList`, { as: 'shopper' })
  await app.tap('门店列表')
  expect(app.route).toBe(`${folder}/orderList`)
  await app.tap('去支付')
  await payFromBalance(app, '42.00')
  await app.tap('取消订单')
  await app.tap('确定')
  await app.tap('已取消')
  await app.tap('瑞幸（华星时代广场店）')
  expect(app.text).toContain('订单已退款')
  await app.tap('已退款¥42.00')
  expect(app.text).toMatch(/退款金额 ￥42.00 退回至原账户路径 .*退款原因 用户取消订单/)
  await app.tap('查看订单')
  expect(app.route).toBe(`${folder}/order/detail`)
})

it('shows what is needed at the counter', async () => {
  const app = await openApp(`${folder}/orderList`, { as: 'shopper' })
  await app.tap('到店自取')
  expect(app.text).not.toContain('麦当劳')
  await app.tap('取餐码')
  expect(app.text).toContain('A102')
  expect(app.has('取餐二维码')).toBe(false)
})

it('orders again for the city of the order’s own address', async () => {
  const app = await openChain()
  await chooseAddress(app, hangzhou)
  await app.open(`${folder}/order/detail`, { order_id: 5 })
  await app.tap('再来一单')
  expect(app.route).toBe(`${folder}/shopGoods`)
  expect(app.query).toMatchObject({ brand: 'lk', storeCode: 'LK1011', cityId: nanjing.id })
})

it('orders again in the city where food was fetched, not in that of the address', async () => {
  const app = await openChain()
  answer(brandFoodApi.getOrderDetail, ({ id }) => ({
    id,
    order_no: 'QH1',
    order_status: 4,
    shopping_type: 2,
    storeCode: 'LK1011',
    store: { brand: 'lk', storeName: '瑞幸', address: '江苏省南京市秦淮区贡院街152号' },
    address: { id: 1, name: '林小满', mobile: '13800000001', city: '杭州市' },
  }))
  await app.open(`${folder}/order/detail`, { order_id: 1 })
  await app.tap('再来一单')
  expect(app.query).toMatchObject({ storeCode: 'LK1011', cityId: nanjing.id })
})

it('tells no address and no delivery fee of food that is fetched', async () => {
  const app = await openApp(`${folder}/index?brand=lk`, { as: 'shopper' })
  answer(brandFoodApi.getOrderDetail, ({ id }) => ({
    id,
    order_no: 'QH1',
    order_status: 3,
    shopping_type: 2,
    address: { id: 1, name: '林小满', mobile: '13800000001' },
    deliveryPrice: '6.00',
  }))
  await app.open(`${folder}/order/detail`, { order_id: 1 })
  expect(app.text).toContain('QH1')
  expect(app.text).not.toMatch(/林小满|配送费/)
})
