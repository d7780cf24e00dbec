/*
 * Drives the goods pages, and the list and comment pages beside them, through the opened app
 * against a simulated mall. A test opens an address, taps what the person would see by its label,
 * then checks the text, the route or the calls that the mall has received. What the mall is to
 * reply differently is set with `answer` before the page opens; a test that needs the mall's state
 * beforehand makes its own `Mall` and hands it to `openApp`.
 */
import { expect, it } from 'vitest'
import { pageStack } from '@/platform/pages'
import { mallApi } from '@/utils/api'
import { addonCalls } from '@/utils/api/addons'
import { cartApi } from '@/utils/api/cart'
import { goodsApi } from '@/utils/api/goods'
import { SaleState, type GoodsRecord } from '@/utils/api/records/goods'
import { decoratedPages } from '@mall/decoration'
import { block, nav } from '@mall/decoration/block'
import { answer } from '@mall/engine'
import { catalogue } from '@mall/stock/goods/goods'
import { goodsRecord } from '@mall/stock/goods/goodsReplies'
import { Mall } from '@mall/index'
import { people } from '@mall/stock/people/people'
import { posters } from '@mall/stock/posters'
import { logIn } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { commentApi } from './commentApi'

/**
 * Goods 24 wants both a colour and a size, so one choice alone isn't enough to buy it.
 */
const shirt = '/plugins/pages/goods/detail?proId=24'
const submitPage = '/plugins/pages/order/submit'

it('takes a chosen specification from the goods to the order', async () => {
  const app = await openApp(shirt, { as: 'shopper' })
  // The same label stands on the foot and in the popup: the first tap opens the choice, the second
  // is held back for want of a size, the third goes on to the order.
  await app.tap('立即购买')
  await app.tap('雾蓝')
  await app.tap('立即购买')
  expect(app.text).toContain('请选择尺码')
  await app.tap('L')
  expect(app.text).toContain('已选 雾蓝 L')
  await app.tap('立即购买')
  expect(app.route).toBe(submitPage)
  expect(app.text).toContain('亚麻立领衬衫 雾蓝 L')
})

// `undefined` drops the block from the page's composition, and the sale is told all the same;
// `false` keeps the block but hides it, which is respected.
it.each([
  ['leaves out', undefined, true],
  ['has hidden', false, false],
])('says what is sold where the mall’s own page %s it', async (_, isShow, isTold) => {
  const mall = new Mall()
  const info = { ...block('goods-info', {}), isShow }
  mall.of(decoratedPages).goods_detail = () => [
    nav({}),
    block('title-block', { title: '服务承诺' }),
    ...(isShow === undefined ? [] : [info]),
  ]
  const app = await openApp(shirt, { mall })
  // The pattern checks the order too: what is sold has to come before the title block. Its `s`
  // flag lets the dots run across line breaks.
  expect(/亚麻立领衬衫.*请选择规格与数量.*服务承诺/s.test(app.text)).toBe(isTold)
})

it('says what is sold where the mall’s own page can’t be read', async () => {
  // A lone bracket isn't valid JSON, so the page's composition can't be parsed.
  answer(mallApi.index.diyIndex, () => ({ content: '[' }))
  const app = await openApp(shirt)
  expect(app.text).toMatch(/亚麻立领衬衫.*请选择规格与数量/)
})

it('is shared without the coupon that the sharer came with', async () => {
  await openApp(`${shirt}&coupon_id=25`, { as: 'shopper' })
  const [shared] = await Promise.all(pageStack().top?.call('share') ?? [])
  expect(shared?.route).toBe(shirt)
})

it('brings a first buyer back from the login with what they had chosen', async () => {
  const app = await openApp(shirt)
  await app.tap('请选择规格与数量')
  await app.tap('雾蓝')
  await app.tap('M')
  await app.tap('立即购买')
  expect(app.route).toBe('/pages/public/login')
  await logIn(app, '13800000002')
  // The choice outlasts the login, but the order isn't made by itself: the button has to be tapped
  // again.
  expect(app.text).toContain('已选 雾蓝 M')
  await app.tap('立即购买')
  expect(app.text).toContain('亚麻立领衬衫 雾蓝 M')
})

it('opens the choice after the login that a button has asked for', async () => {
  const app = await openApp(shirt)
  await app.tap('加入购物车')
  await logIn(app, '13800000002')
  // Nothing opens the popup between the login and this tap. The press that led to the login has to
  // be taken up again afterwards, or there would be no colour to tap.
  await app.tap('本白')
  await app.tap('S')
  await app.tap('加入购物车')
  expect(app.text).toContain('已加入购物车')
  expect(app.mall.callsOf(cartApi.add)[0]?.query).toMatchObject({ goods_id: 24, num: 1 })
})

it('sells nothing that is off sale', async () => {
  const app = await openApp('/plugins/pages/goods/detail?proId=53&onlyBuy=1', { as: 'shopper' })
  expect(app.has('立即购买')).toBe(false)
  // The grey button still takes a tap, which mustn't open the popup; the missing quantity field
  // shows that it stayed shut.
  await app.tap('已下架')
  expect(app.has('数量')).toBe(false)
})

/** What the mall says of every goods, beside what it is. */
function everyGoods(fields: Partial<GoodsRecord>) {
  // The given fields are spread last, so they win over what the catalogue says of the goods asked
  // for.
  answer(mallApi.goods.detail, ({ goods_id }, visit) => ({
    ...goodsRecord(visit.of(catalogue).find(goods_id), visit),
    ...fields,
  }))
}

it('hands out a gift that is off public sale', async () => {
  // Taken alone this would stop the sale; the `marketing_type` in the address is what lets it
  // through.
  everyGoods({ is_on_sale: 0 })
  const app = await openApp('/plugins/pages/goods/detail?proId=3&marketing_type=ProductGift', {
    as: 'shopper',
  })
  await app.tap('立即购买')
  await app.tap('100g 罐装')
  await app.tap('立即购买')
  expect(app.route).toBe(submitPage)
})

it('orders an ERP’s goods at the ERP where they are also bought for others', async () => {
  everyGoods({ goods_source: 'JsTanErp', is_valet_order: 1 })
  const app = await openApp(shirt, { as: 'shopper' })
  await app.tap('立即下单')
  await app.tap('雾蓝')
  await app.tap('M')
  await app.tap('立即购买')
  await app.tap('提交订单')
  // Both counts matter: the order has to reach the add-on exactly once and mustn't be made at the
  // mall as well.
  expect(app.mall.callsOf(addonCalls.jsTanErp.create)).toHaveLength(1)
  expect(app.mall.callsOf(mallApi.order.create)).toHaveLength(0)
})

it('leads to the merchant whose goods they are', async () => {
  everyGoods({ mch_id: 7 })
  const app = await openApp(shirt)
  await app.tap('进店逛逛')
  expect([app.route, app.query]).toEqual(['/plugins/Mch/store/index', { mch_id: '7' }])
})

it('asks for the code of an inviter where the goods want one, once', async () => {
  const app = await openApp('/plugins/pages/goods/detail?proId=6', { as: 'newcomer' })
  await app.tap('立即购买')
  await app.type('请输入邀请码', '12345')
  await app.tap('确定')
  // A wrong code leaves the question open, so the next one can be typed straight away.
  expect(app.text).toContain('邀请码不正确')
  await app.type('请输入邀请码', '77')
  await app.tap('确定')
  await app.wait(500)
  expect(app.mall.of(people).byId(102)?.inviterId).toBe(77)
  // With the inviter kept, the same button now leads directly to the order, without asking again.
  await app.tap('立即购买')
  expect(app.route).toBe(submitPage)
})

// The second column holds the calls that name an inviter: the mall's own page reports sharer 77,
// the other page makes no such call.
it.each([
  ['/plugins/pages/goods/detail', [{ pid: 77, goods_id: 8 }]],
  ['/customAddons2/SuperOrder/DeclarationArea/commodity', []],
])('shows on %s what a scanned poster stands for, and can be shared on', async (route, inviters) => {
  const mall = new Mall()
  // The scene is known only to the mall that made it, so the app has to be opened with this same
  // one.
  const scene = mall.of(posters).make({ source: 3, goods_id: 8 }, 77)
  const app = await openApp(`${route}?scene=${scene}`, { as: 'newcomer', mall })
  expect(app.text).toContain('柴烧品茗杯')
  expect(mall.callsOf(goodsApi.setInviter).map(({ query }) => query)).toEqual(inviters)
  const [shared] = await Promise.all(pageStack().top?.call('share') ?? [])
  // The address held only a scene, yet the shared route names the goods and its kind, so that it
  // opens without the code.
  expect(shared).toMatchObject({
    title: '柴烧品茗杯 两只装',
    route: `${route}?proId=8&marketing_type=mall`,
  })
})

// Goods 9999 brings the mall's own words. Goods 3 is refused with an empty message, for which the
// general one stands in.
it.each([
  ['with its words', 9999, /商品不存在/g],
  ['without a word', 3, /操作失败，请稍后重试/g],
])('leaves a goods that the mall refuses %s', async (_, proId, words) => {
  const app = await openApp('/pages/index/index')
  if (proId === 3) app.mall.refuseNext(mallApi.goods.detail, '')
  await app.open('/plugins/pages/goods/detail', { proId })
  // Exactly one match: the failure mustn't be told twice.
  expect(app.text.match(words)).toHaveLength(1)
  await app.wait(500)
  expect(app.route).toBe('/pages/index/index')
})

it.each([
  ['/plugins/pages/goods/detail', '立即下单'],
  ['/customAddons2/SuperOrder/DeclarationArea/commodity', '立即购买'],
])('follows a flash sale on %s: asked for on each showing, sold as what it is', async (route, button) => {
  const mall = new Mall()
  // The remaining 3600 seconds are what the count-down shows as 01 00 00.
  answer(addonCalls.Seckill.goodsDetail, ({ goods_id }, visit) => ({
    goods: {
      ...goodsRecord(visit.of(catalogue).find(goods_id), visit),
      can_add_to_cart: false,
      activity_status: SaleState.running,
    },
    remain_time: 3600,
  }))
  const app = await openApp('/pages/index/index', { as: 'shopper', mall })
  await app.open(route, { proId: 8, marketing_type: 'Seckill', params: { activity_id: 21 } })
  expect(app.text).toContain('限时秒杀 距结束 01 00 00')
  await app.tap(button)
  await app.tap('立即购买')
  expect(app.query).toMatchObject({ key: 'Seckill' })
  // The order travels as JSON text in the query, where the activity keeps the number it was opened
  // with.
  expect(JSON.parse(app.query?.params ?? '')).toMatchObject({ activity_id: 21, goods_id: 8, num: 1 })
  await app.back()
  // Going back shows the page again and asks a second time, as the sale may have changed. The call
  // carries the activity as text, hence '21'.
  expect(mall.callsOf(addonCalls.Seckill.goodsDetail).map(({ query }) => query.activity_id)).toEqual([
    '21',
    '21',
  ])
})

it('sorts, searches and goes on to the goods', async () => {
  const app = await openApp('/plugins/pages/goods/list?cate_id=1', { as: 'shopper' })
  await app.tap('价格')
  await app.tap('价格')
  await app.tap('综合')
  // Read before the search, so that only the first load and the three taps count. The price starts
  // at false, so its first tap turns it to true and its second back to false; the general sort
  // then sets true.
  const sorts = app.mall
    .callsOf(mallApi.goods.list)
    .map(({ query }) => `${query.sort_type} ${query.sort_price}`)
  expect(sorts).toEqual(['all false', 'price true', 'price false', 'all true'])
  await app.type('搜索商品', '茶壶')
  await app.tap('搜索')
  await app.tap('月白釉侧把茶壶')
  expect(app.route).toBe('/plugins/pages/goods/detail')
})

it('publishes what a buyer says of an order, for everybody to read', async () => {
  const app = await openApp('/plugins/pages/order/list?tabIndex=4', { as: 'shopper' })
  await app.tap('去评论')
  await app.type('请输入...', '茶汤红亮')
  await app.tap('确认发布')
  expect(app.text).toContain('评价成功')
  await app.tap('返回')
  expect(app.route).toBe('/plugins/pages/order/list')

  await app.open('/plugins/pages/goods/comment', { goods_id: 3 })
  expect(app.text).toContain('茶汤红亮')
  // Counted after publishing, for the label to match. A comment without a score counts as 5, so it
  // is no complaint.
  const complaints = app.mall
    .of(catalogue)
    .find(3)
    .comments.filter(({ score = 5 }) => score < 3)
  await app.tap(`差评(${complaints.length})`)
  expect(app.text).not.toContain('茶汤红亮')
})

it('leaves a buyer where they have gone when their words are published late', async () => {
  const app = await openApp('/plugins/pages/order/list?tabIndex=4', { as: 'shopper' })
  await app.tap('去评论')
  // Holds the reply back until `release` is called, by when the buyer has already left the page.
  const release = app.mall.hold(commentApi.publish)
  await app.tap('确认发布')
  await app.back()
  release()
  await app.settle()
  expect(app.route).toBe('/plugins/pages/order/list')
})

it('keeps the stars that a buyer has given when no reply comes to them', async () => {
  const app = await openApp('/plugins/pages/order/list?tabIndex=4', { as: 'shopper' })
  await app.tap('去评论')
  // A star has no text to tap, so the first one is clicked directly, for the lowest rating.
  document.querySelector<HTMLElement>('.van-rate__item')?.click()
  app.mall.loseReply(commentApi.publish)
  await app.tap('确认发布')
  // Without a reply nobody knows whether the words were published, so the page says they may have
  // been and keeps the rating.
  expect(app.text).toMatch(/非常差.*可能已经成功/)
})
