import { expect, it } from 'vitest'
import type { Visit } from '@mall/engine'
import { memberCards } from '@mall/stock/orders/memberCards'
import { demoPeople } from '@mall/stock/people/people'
import { payFromBalance } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { cardRightsApi } from '../api'

const folder = '/customAddons2/CardRights'
const home = `${folder}/PersonalCard/index`

type App = Awaited<ReturnType<typeof openApp>>
const asked = (app: App, call: Parameters<App['mall']['callsOf']>[0]) =>
  app.mall.callsOf(call).map(({ query }) => query)

it('keeps the state by which cards are looked for when the other kind is chosen', async () => {
  const app = await openApp(home, { as: 'shopper' })
  expect(app.text).toContain('全部(3) 可使用(2) 已过期(1)')
  await app.tap('可使用(2)')
  await app.tap('子卡')
  expect(app.text).toContain('全部(3) 可使用(1) 已过期(0)')
  expect(asked(app, cardRightsApi.getPersonalSubCardList)).toEqual([
    { page: '1', limit: '10', card_status: '1' },
  ])
})

it.each([
  ['of a main card', '主卡', { user_relate_main_card_id: 1, user_relate_sub_card_id: 12 }, '子卡ID：12'],
  ['that was received itself', '子卡', { user_relate_sub_card_id: 71 }, '子卡ID：71'],
])('gives away a sub card %s', async (_, kind, taken, record) => {
  const giver = await openApp(home, { as: 'shopper' })
  await giver.tap(kind)
  await giver.tap('子卡转赠')
  await giver.tap('复制链接')
  const [, link = ''] = phone.clipboard.split('#')

  const friend = await openApp(link, { as: 'newcomer', mall: giver.mall })
  expect(friend.text).toContain('林小满 送你一张子卡（年度养护主卡）')
  await friend.tap('转赠好友')
  await friend.tap('复制链接')
  expect(phone.clipboard).toContain(`${folder}/PersonalCard/receiveCard`)
  await friend.doubleTap('立即领取')
  expect(asked(friend, cardRightsApi.receiveCard)).toEqual([taken])
  expect([friend.has('已领取'), friend.has('转赠好友')]).toEqual([true, false])
  await friend.tap('前往我的主页')
  await friend.tap('子卡')
  expect(friend.text).toContain('年度养护主卡')

  const late = await openApp(link, { as: 'promoter', mall: giver.mall })
  expect([late.has('立即领取'), late.has('前往我的主页')]).toEqual([false, true])

  const again = await openApp(home, { as: 'shopper', mall: giver.mall })
  await again.tap(kind)
  await again.tap('赠送记录', kind === '子卡' ? 2 : 0)
  await again.tap('未使用')
  expect(again.text).toContain(`${record} 未使用 持有用户`)
})

it('shows a gift as taken though the reply got lost', async () => {
  const app = await openApp(`${folder}/PersonalCard/receiveCard?id=1&subId=12`, { as: 'newcomer' })
  app.mall.loseReply(cardRightsApi.receiveCard)
  await app.tap('立即领取')
  expect([app.has('立即领取'), app.has('前往我的主页')]).toEqual([false, true])
})

it('searches and filters both kinds of orders apart', async () => {
  const app = await openApp(`${home}?current=1&orderCurrent=1`, { as: 'shopper' })
  await app.tap('待接单')
  await app.type('搜索订单', '肩颈')
  await app.tap('搜索')
  await app.tap('主卡订单')
  await app.tap('服务订单')
  const page = { page: '1', limit: '10' }
  expect(asked(app, cardRightsApi.getPersonalServiceOrderList)).toEqual([
    { ...page, keyword: '', order_status: '0' },
    { ...page, keyword: '', order_status: '2' },
    { ...page, keyword: '肩颈', order_status: '2' },
    { ...page, keyword: '', order_status: '2' },
  ])
  expect(asked(app, cardRightsApi.getPersonalCardOrderList)).toEqual([{ ...page, keyword: '' }])
})

it.each([
  ['in the list', false],
  ['on its own page', true],
])('asks %s for what an order costs after its discount', async (_, opensOrder) => {
  const app = await openApp(`${home}?current=1&orderCurrent=1`, { as: 'shopper' })
  if (opensOrder) await app.tap('头皮清洁养护')
  await app.tap('去支付')
  // 138.00 less 55.20.
  await payFromBalance(app, '82.80')
  expect([app.has('待接单'), app.has('去支付')]).toEqual([true, false])
  if (opensOrder) await app.back()
  expect(app.route).toBe(home)
  expect(app.has('去支付')).toBe(false)
})

it.each([
  ['接单', '已完成'],
  ['退单', '已退单'],
])('has the merchant say %s once, after a question', async (button, state) => {
  const order = `${folder}/MerchantDesks/orderDetail?id=3&type=1`
  const desk = await openApp(`${order}&isDesk=true`, { as: 'promoter' })
  await desk.tap(button)
  expect(desk.text).toContain(`${button}后订单更新为 “${state}”，操作不可撤销`)
  await desk.tap('取消')
  expect(asked(desk, cardRightsApi.handleOrder)).toEqual([])
  await desk.tap(button)
  await desk.doubleTap(button)
  expect(asked(desk, cardRightsApi.handleOrder)).toHaveLength(1)
  expect([desk.has('操作成功'), desk.has(state), desk.has('接单'), desk.has('退单')]).toEqual([
    true,
    true,
    false,
    false,
  ])
  const buyer = await openApp(`${order}&isDesk=false`, { as: 'shopper', mall: desk.mall })
  expect(buyer.has(state)).toBe(true)
})

it('gives each friend another sub card, also from a list that was read before', async () => {
  const app = await openApp(home, { as: 'shopper' })
  /** Passes the link on to a friend, who takes the card at once. */
  async function give() {
    await app.tap('子卡转赠')
    await app.tap('复制链接')
    const subId = /subId=(\d+)/.exec(phone.clipboard)?.[1] ?? ''
    app.mall.of(memberCards).take(subId, { user: demoPeople.newcomer } as Visit)
    return subId
  }
  expect([await give(), await give()]).toEqual(['12', '13'])
  await app.tap('子卡转赠')
  expect(app.text).toContain('子卡已全部送出')
})
