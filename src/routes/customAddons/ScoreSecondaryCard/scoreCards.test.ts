import { expect, it } from 'vitest'
import { pickedCard } from '@/editions/scoreGame/pickedCard'
import { endsSoon, isPriced, termOfHeld, termOnSale } from '@/editions/serviceCards/records'
import { answer } from '@mall/engine'
import { bills } from '@mall/stock/money/bills'
import { scoreCards } from '@mall/stock/money/scoreCards'
import { openApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { mallApi } from '@/utils/api'
import { scoreCardApi } from './api'
import { cardTrade } from './cardTrade'

const folder = '/customAddons/ScoreSecondaryCard'

it('asks for the shop that gets the gift before a card is ordered, orders it once and shows it when paid', async () => {
  const app = await openApp(`${folder}/cardDetail?id=1`, { as: 'shopper' })
  await app.tap('立刻开通')
  expect(app.text).toContain('选择实体店')
  expect(app.mall.callsOf(scoreCardApi.order)).toEqual([])
  await app.tap('青禾理疗馆·武林广场店')
  expect(app.text).toContain('选择赠送项 青禾理疗馆·武林广场店')
  await app.doubleTap('立刻开通')
  expect(app.route).toBe(`${folder}/cardPay`)
  const [order, another] = app.mall.callsOf(scoreCardApi.order)
  expect([order?.query, another]).toEqual([{ card_id: 1, shop_id: Number(app.query?.shop_id) }, undefined])

  const held = app.mall.of(scoreCards).held.length
  expect(app.text).toContain('支付方式 ￥998.00')
  await app.tap('余额支付')
  await app.tap('立即支付')
  expect(app.text.match(/￥998\.00/g)).toHaveLength(2)
  await app.press('123456')
  expect(app.route).toBe(`${folder}/myCardList`)
  expect(app.mall.of(scoreCards).held).toHaveLength(held + 1)
})

it('orders a card anew once the mall has closed its order, and tells of one that has been paid late', async () => {
  const app = await openApp(`${folder}/cardDetail?id=1&shop_id=1`, { as: 'shopper' })
  const orders = () => app.mall.callsOf(scoreCardApi.order).length
  await app.tap('立刻开通')
  app.mall.refuseNext(mallApi.order.payment, '交易已关闭')
  await app.tap('余额支付')
  await app.tap('立即支付')
  await app.press('123456')
  await app.wait(1000)
  expect([app.route, orders()]).toEqual([`${folder}/cardDetail`, 1])

  await app.tap('立刻开通')
  const book = app.mall.of(bills)
  book.settle(book.find(cardTrade.get().trade_no))
  await app.back()
  await app.tap('立刻开通')
  await app.tap('查看')
  expect([app.route, orders()]).toEqual([`${folder}/myCardList`, 2])
})

it('sells the same card once more to who has paid for the first one after a reload', async () => {
  const card = `${folder}/cardDetail?id=1&shop_id=1`
  const app = await openApp(card, { as: 'shopper' })
  await app.tap('立刻开通')
  await app.reload()
  await app.tap('余额支付')
  await app.tap('立即支付')
  await app.press('123456')
  expect(app.route).toBe(`${folder}/myCardList`)
  await app.open(card)
  await app.tap('立刻开通')
  expect([app.route, app.mall.callsOf(scoreCardApi.order).length]).toEqual([`${folder}/cardPay`, 2])
})

it('tells who leaves the cashier while a payment app says nothing that the money may still come', async () => {
  const app = await openApp(`${folder}/cardDetail?id=1&shop_id=1`, { as: 'shopper' })
  for (const step of ['立刻开通', '微信支付', '立即支付', '没有回应']) await app.tap(step)
  await app.wait(5000)
  await app.browserBack()
  expect([app.route, app.has('付款可能稍后到账，请留意支付结果')]).toEqual([`${folder}/cardDetail`, true])
})

it.each(['cardDetail?id=1', 'myCardDetail?id=1&user_card_id=3'])(
  '%s counts from where the person is once the phone has told that',
  async (page) => {
    const app = await openApp(`${folder}/${page}`, { as: 'shopper' })
    const asked = app.mall.callsOf(scoreCardApi.card).map(({ query }) => Boolean(query.latitude))
    expect(asked.at(-1)).toBe(true)
  },
)

it('orders no card for another price than the one that is shown', async () => {
  const app = await openApp(`${folder}/cardDetail?id=1&shop_id=1`, { as: 'shopper' })
  const card = await scoreCardApi.card({ id: 1, longitude: '', latitude: '' })
  answer(scoreCardApi.card, () => ({ ...card, price: '1.00' }))
  await app.tap('立刻开通')
  expect([app.mall.callsOf(scoreCardApi.order), app.has('价格已更新，请确认后再提交')]).toEqual([[], true])
  await app.tap('立刻开通')
  expect(app.text).toContain('￥1.00')
  expect(app.mall.callsOf(scoreCardApi.order)).toHaveLength(1)
})

it('gives the card’s gift to no other shop than the one that shows', async () => {
  const app = await openApp(`${folder}/cardDetail?id=1`, { as: 'shopper' })
  await app.tap('选择赠送项')
  await app.tap('青禾理疗馆·武林广场店')
  const order = app.mall.hold(scoreCardApi.order)
  await app.tap('立刻开通')
  await app.tap('选择赠送项')
  expect(app.route).toBe(`${folder}/cardDetail`)
  order()
  await app.settle()
  expect(app.route).toBe(`${folder}/cardPay`)
})

it('shows the shops of one project at a time, and all of them on their own page', async () => {
  const app = await openApp(`${folder}/cardDetail?id=1`, { as: 'shopper' })
  await app.tap('展开')
  await app.tap('展开')
  expect(app.text.match(/武林广场店/g)).toHaveLength(1)
  await app.open(`${folder}/myCardDetail?id=1&user_card_id=3`)
  await app.tap('更多')
  expect(app.route).toBe(`${folder}/storeList`)
  expect(app.text.match(/青禾理疗馆/g)?.length).toBeGreaterThan(1)
})

it('lists usable cards for an order, and remembers the tapped one for it', async () => {
  const app = await openApp(`${folder}/myCardList`, { as: 'shopper' })
  await app.open(`${folder}/selectCardList`)
  expect(app.text).not.toContain('艾灸养护次卡')
  await app.tap('全身调理次卡')
  expect(app.route).toBe(`${folder}/myCardList`)
  expect(pickedCard.get()).toMatchObject({ id: 2, num: 5, card: { name: '全身调理次卡' } })
})

it('leaves for the courses once, and waits for a tap when somebody comes back', async () => {
  const app = await openApp(`${folder}/webView?redirect_uri=https%3A%2F%2Fcourses.example%2F%3Fa%3D1%262`, {
    as: 'shopper',
  })
  await app.wait(0)
  expect(phone.opened).toHaveLength(1)
  expect(new URL(phone.opened[0] ?? '').searchParams.get('redirect_uri')).toBe(
    'https://courses.example/?a=1&2',
  )
  await app.reload()
  expect(phone.opened).toHaveLength(1)
  expect(app.has('前往课程')).toBe(true)
})

it.each([
  [23, true],
  [25, false],
  [-1, true],
])('a card that ends in %i hours ends soon: %s', (hours, expected) => {
  const end_time_u = Math.floor(Date.now() / 1000) + hours * 3600
  expect(endsSoon({ id: 1, num: 1, begin_at: '', end_at: '', end_time_u })).toBe(expected)
})

const days = { begin_at: '2027-01-01', end_at: '2027-03-31', expire_day: 30 }
it.each([
  [1, '购买后30日内有效', '30日内有效'],
  [2, '2027-01-01 至 2027-03-31 有效', '2027-01-01 至 2027-03-31 有效'],
])('a card of type %i counts for %j, and once it is held for %j', (expire_type, onSale, held) => {
  expect([termOnSale({ ...days, expire_type }), termOfHeld({ ...days, expire_type })]).toEqual([onSale, held])
})

it.each([
  ['', false],
  [0, false],
  ['0.00', true],
])('a project for %j has a price: %s', (price, expected) => expect(isPriced(price)).toBe(expected))
