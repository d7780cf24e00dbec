import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { addPicture } from '@tests/phone'
import { useRootStore } from '@/store/root'
import { loveMallApiMap } from './api'
import { stageOf, stageState } from './tradeStages'

const folder = '/plugins4/LoveMall'

type App = Awaited<ReturnType<typeof openApp>>
const sent = (app: App, call: Parameters<App['mall']['callsOf']>[0]) =>
  app.mall.callsOf(call).map(({ query }) => query)

it.each([
  [true, 1, 1, 1, '售卖中'],
  [true, 2, 2, 1, '待审核'],
  [true, 3, 4, 1, '已完成'],
  [true, 2, 4, 1, ''],
  [true, 4, 3, 1, '已关闭'],
  [true, 2, 5, 1, '已驳回'],
  [false, 1, 1, 1, '待支付'],
  [false, 2, 2, 1, '审核中'],
  [false, 1, 2, 1, ''],
  [false, 1, 3, 1, '已超时'],
  [false, 3, 4, 1, '已完成'],
  [false, 5, 2, 1, '已驳回'],
  [false, 4, 3, 10, '已取消'],
])('for a seller (%s) with the states %i, %i and %i says %j', (isSale, seller, buyer, order, text) => {
  const trade = { seller_order_status: seller, buyer_order_status: buyer, order_status: order }
  expect(stageState(stageOf(trade, isSale), isSale).text).toBe(text)
})

it('finds the centre of a city that is picked once, apart from where the app is', async () => {
  const app = await openApp(`${folder}/trading-center`, { as: 'shopper' })
  await app.tap('取消')
  expect(app.text).toContain('选择位置后查看')
  expect(sent(app, loveMallApiMap.nearExchange)).toEqual([])
  await app.tap('选择位置')
  await app.tap('夫子庙')
  expect(app.text).toContain('该城市没有通证中心，请重新切换城市')
  expect(app.text).toContain('当前城市暂无通证中心')
  await app.tap('申请通证中心')
  expect(app.route).toBe(`${folder}/apply-trading`)
  await app.back()
  await app.tap('南京市')
  await app.tap('武林广场')
  expect(app.text).toMatch(/浙江省·杭州市·西湖通证中心.*5\.80.*310\.00 现持有通证/)
  expect(JSON.parse(localStorage.getItem('LocationInfo') ?? '')).toEqual({
    lat: 30.2768,
    lng: 120.164,
    curAddress: '武林广场',
    province: '浙江省',
    city: '杭州市',
  })
  expect(useRootStore().ischooseLocation).toBe(false)

  const later = await openApp(`${folder}/trading-center`, {
    as: 'shopper',
    mall: app.mall,
    freshPhone: false,
  })
  expect(later.text).toContain('西湖通证中心')
})

it('buys at a centre: paid outside the app, proved by pictures, approved by its owner', async () => {
  const buyer = await openApp(`${folder}/buy?id=1`, { as: 'shopper' })
  await buyer.type('购买数量', '311')
  await buyer.tap('立即购买')
  expect(buyer.text).toContain('超过可购买数量')
  await buyer.type('购买数量', '10.5')
  expect(buyer.text).toContain('应付： ￥60.90')
  await buyer.doubleTap('立即购买')
  expect(sent(buyer, loveMallApiMap.buy)).toEqual([{ id: 1, num: '10.5' }])
  expect(buyer.route).toBe(`${folder}/bind-buy`)
  expect(buyer.text).toMatch(/待支付 24:00:00后订单自动关闭.*向卖家付款 ￥60\.90/)
  const order_id = buyer.query?.order_id
  await buyer.tap('提交截图')
  expect(buyer.text).toContain('请上传图片')
  await addPicture(buyer, 'first.png', '上传图片')
  await buyer.tap('提交截图')
  await buyer.open(`${folder}/order-info?order_id=${order_id}`)
  await addPicture(buyer, 'second.png', '上传图片')
  await buyer.tap('提交截图')
  const [first, second] = sent(buyer, loveMallApiMap.exchangeAddPic) as { payment_link_img: string }[]
  // The mall keeps only what is sent last.
  expect(second?.payment_link_img.startsWith(`${first?.payment_link_img},`)).toBe(true)

  const owner = await openApp(`${folder}/order-list`, { as: 'promoter', mall: buyer.mall })
  await owner.tap('待审核')
  await owner.tap('10.50通证')
  await owner.tap('驳回')
  await owner.tap('确定')
  expect(owner.text).toContain('请输入原因')
  expect(sent(owner, loveMallApiMap.refuseBuy)).toEqual([])
  await owner.browserBack()
  // Its page loads the trade anew after another one, and once more in doubt.
  await owner.open('/plugins7/AboutUs/index')
  await owner.back()
  owner.mall.loseReply(loveMallApiMap.confimOrderPic)
  await owner.tap('通过审核')
  expect(owner.text).toContain('是否确认通过审核？')
  await owner.tap('确定')
  expect(owner.text).toContain('已完成')

  const again = await openApp(`${folder}/propertys?type=4`, { as: 'shopper', mall: buyer.mall })
  expect(again.text).toContain('320.50')
})

it('leads a buyer whose payment was refused to where it is paid again', async () => {
  const app = await openApp(`${folder}/order-info?order_id=15`, { as: 'shopper' })
  await app.tap('去支付')
  expect(app.text).toMatch(/已驳回.*向卖家付款 ￥34\.80/)
})

it('sells once though the reply gets lost', async () => {
  const app = await openApp(`${folder}/sell?id=1`, { as: 'shopper' })
  // Of 310, after a fee of 2%.
  await app.type('售卖数量', '303.93')
  await app.tap('确认售卖')
  expect(app.text).toContain('超过可售通证')
  await app.type('售卖数量', '100')
  app.mall.loseReply(loveMallApiMap.sell)
  await app.tap('确认售卖')
  await app.press('123456')
  expect(app.text).toContain('可能已经成功，请先查看结果')
  await app.tap('确认售卖')
  await app.press('123456')
  await app.tap('先去查看')
  expect(sent(app, loveMallApiMap.sell)).toHaveLength(1)
})

it('leads to the purchases where the reply to one names none', async () => {
  const app = await openApp(`${folder}/buy?id=1`, { as: 'shopper' })
  await app.type('购买数量', '10')
  answer(loveMallApiMap.buy, () => null)
  await app.tap('立即购买')
  expect([app.route, app.has('已超时')]).toEqual([`${folder}/order-list`, true])
})

it('keeps the filter of sales and that of purchases apart', async () => {
  const app = await openApp(`${folder}/trade-record`, { as: 'shopper' })
  await app.reachBottom()
  await app.tap('待审核')
  await app.tap('购买订单')
  await app.tap('待支付')
  await app.tap('售卖订单')
  expect(app.text).toContain('8.00通证')
  expect(sent(app, loveMallApiMap.userOrderList)).toEqual([
    { type: 2, seller_order_status: 0, page: 1, limit: 3 },
    { type: 2, seller_order_status: 0, page: 2, limit: 3 },
    { type: 2, seller_order_status: 2, page: 1, limit: 3 },
    { type: 1, buyer_order_status: 0, page: 1, limit: 3 },
    { type: 1, buyer_order_status: 1, page: 1, limit: 3 },
    { type: 2, seller_order_status: 2, page: 1, limit: 3 },
  ])
})

it('proves a payment to another member by pictures and receipts, in the words of the server', async () => {
  const app = await openApp(`${folder}/trade-record-detail?order_id=24`, { as: 'shopper' })
  await addPicture(app, 'proof.png', '上传图片')
  await app.tap('提交截图')
  expect(app.text).toContain('付款截图已提交')
  const [proof] = sent(app, loveMallApiMap.userAddPic) as { payment_link_img: string }[]
  expect(proof?.payment_link_img).not.toContain(',')
  await app.tap('上传回单')
  await app.tap('确认上传')
  expect(app.text).toContain('请上传图片')
  await addPicture(app, 'receipt.png', '上传图片')
  await app.tap('确认上传')
  expect(app.text).toContain('转账回单已上传')
  expect(app.route).toBe(`${folder}/trade-record-detail`)
  expect(app.has('转账回单')).toBe(true)
})

it('takes a sale back, with all that it held', async () => {
  const app = await openApp(`${folder}/trade-record-detail?order_id=19`, { as: 'shopper' })
  await app.tap('取消售卖')
  expect(app.text).toContain('是否确认取消售卖？')
  await app.tap('确定')
  expect(app.text).toContain('已关闭')
  await app.open(`${folder}/propertys?type=4`)
  expect(app.text).toContain('320.00')
})
