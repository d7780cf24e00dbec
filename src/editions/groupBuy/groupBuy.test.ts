import { expect, it } from 'vitest'
import { addonCalls } from '@/utils/api/addons'
import { SaleState } from '@/utils/api/records/goods'
import { answer, type Visit } from '@mall/engine'
import { Mall } from '@mall/index'
import { campaignId } from '@mall/stock/campaigns/campaignIds'
import { activityState } from '@mall/stock/campaigns/groupBuys'
import { catalogue } from '@mall/stock/goods/goods'
import { goodsRecord } from '@mall/stock/goods/goodsReplies'
import { addresses } from '@mall/stock/people/addresses'
import { demoPeople } from '@mall/stock/people/people'
import { phone } from '@tests/phone'
import { payFromBalance } from '@tests/accountSteps'
import { openApp, type OpenApp } from '@tests/kit'
import { groupBuy } from './editions'
import { lowestGroupPrice } from './groupSale'

/** The button stands on the page and, at another place, below the choice that it opens. */
async function buy(app: OpenApp, button: string, place = 0) {
  await app.tap(button)
  await app.tap('100g 罐装')
  await app.tap(button, place)
  await app.tap('提交订单')
  await payFromBalance(app, '81.50')
}

it('is formed as soon as a second person has come by the invitation and paid', async () => {
  const mall = new Mall()
  let app = await openApp('/plugins/group_buy/goodsDetail?active_id=5003', { as: 'shopper', mall })
  await buy(app, '我要开团')
  expect(app.route).toBe('/plugins/group_buy/groupDetail')
  const { open_group_id } = app.query ?? {}
  expect(app.text).toContain('还差 1位 好友即可完成拼团')
  await app.tap('邀请好友')
  await app.tap('分享好友')
  await app.tap('复制链接')
  const [, invitation = ''] = phone.clipboard.split('#')
  // Who isn't in the group may get no state from the mall.
  expect(invitation).toContain('order_status=1')

  const [home] = mall.of(addresses).records(demoPeople.shopper.user_id)
  mall.of(addresses).save(demoPeople.promoter.user_id, { ...home, id: 0 })
  app = await openApp(invitation, { as: 'promoter', mall })
  await buy(app, '参与拼团', 1)
  expect(app.query).toMatchObject({ open_group_id, order_status: '1' })
  expect(app.text).toContain('拼团成功')
  expect(app.text).not.toContain('还差')

  const orders = mall.callsOf(addonCalls.group_buy.create)
  expect(orders.map(({ query }) => Object.keys(query))).toEqual([['data'], ['data']])
})

it.each([
  [911, '拼团失败', '重新开团'],
  [912, '拼团成功', '再开一团'],
])('says how group %i has ended, whatever an old link says', async (id, state, button) => {
  const app = await openApp(`/plugins/group_buy/groupDetail?open_group_id=${id}&order_status=1`, {
    as: 'shopper',
  })
  expect(app.text).toMatch(new RegExp(`${state} 时间：`))
  expect(app.text).not.toContain('剩余时间')
  await app.tap(button)
  expect(app.route).toBe('/plugins/group_buy/goodsDetail')
})

it('leads who is invited to the activity where the group comes without its goods', async () => {
  answer(groupBuy.api.group, () => ({
    id: 5003,
    title: '正山小种',
    group_size: 2,
    group_buy_price: '73.50',
    price: '98.00',
    surplus_time: 600,
    surplus_size: 1,
  }))
  const app = await openApp('/plugins/group_buy/groupDetail?open_group_id=915', { as: 'promoter' })
  await app.tap('参与拼团')
  expect([app.route, app.query]).toEqual(['/plugins/group_buy/goodsDetail', { active_id: '5003' }])
})

it('shows the lowest price for groups that is there', () => {
  const prices = ['', '80', undefined, '75.5'].map((group_buy_price) => ({ group_buy_price }))
  expect([lowestGroupPrice(prices), lowestGroupPrice([{}])]).toEqual([75.5, undefined])
})

it('joins one of all the groups that are open', async () => {
  const app = await openApp('/plugins/group_buy/goodsDetail?active_id=5003', { as: 'shopper' })
  await app.tap('查看更多')
  await app.tap('加载更多')
  await app.tap('去拼团', 14)
  await app.tap('100g 罐装')
  await app.tap('去拼团', 3)
  expect(app.query?.key).toBe('group_buy')
  expect(JSON.parse(app.query?.params ?? '')).toMatchObject({ active_id: 5003, open_group_id: 1_000_311 })
})

function soldToGroups(visit: Visit) {
  const goods = goodsRecord(visit.of(catalogue).find(3), visit)
  const attr = goods.attr.map((sku) => ({ ...sku, group_buy_price: sku.price }))
  return { ...goods, attr, start_at: 0, end_at: 0, total_num: 0, surplus_stock: 9, group_size: 2, count: 0 }
}

it.each([
  [{ id: 915 }, '/plugins/pages/order/submit'],
  [{ open_group_id: 915 }, '/plugins/pages/order/submit'],
  [{}, '/plugins/group_buy/goodsDetail'],
])('joins the group %j, and never opens one of its own instead', async (number, route) => {
  answer(groupBuy.api.goods, (_, visit) => ({
    ...soldToGroups(visit),
    end_at: visit.now / 1000 + 60,
    commander: [{ ...number, team_list: [], surplus_size: 1, surplus_time: 600, is_join: 0 }],
  }))
  const app = await openApp('/plugins/group_buy/goodsDetail?active_id=5003', { as: 'shopper' })
  await app.tap('去拼团')
  if (app.has('暂时无法进入该团')) return expect(app.route).toBe(route)
  await app.tap('100g 罐装')
  await app.tap('去拼团', 1)
  expect(app.route).toBe(route)
  expect(JSON.parse(app.query?.params ?? '')).toMatchObject({ open_group_id: 915 })
})

it('counts down to no end that an activity doesn’t have', async () => {
  answer(groupBuy.api.goods, (_, visit) => ({ ...soldToGroups(visit), commander: [] }))
  const app = await openApp('/plugins/group_buy/goodsDetail?active_id=5003', { as: 'shopper' })
  expect([app.text.includes('2人团'), app.text.includes('距结束')]).toEqual([true, false])
})

it('has who waits in a group invite to it, and join no other where the activity says so', async () => {
  const app = await openApp('/plugins/group_buy/goodsDetail?active_id=5007', { as: 'shopper' })
  await app.tap('去拼团')
  expect(app.text).toContain('您已参与该活动的拼团')
  await app.tap('去邀请好友')
  expect([app.route, app.query?.open_group_id]).toEqual(['/plugins/group_buy/groupDetail', '915'])
})

it('lets who waits in a group of the second business join another', async () => {
  const app = await openApp('/customAddons1/GroupBuyCopy/goodsDetail?active_id=5009', { as: 'shopper' })
  expect(app.has('去邀请好友')).toBe(true)
  await app.tap('去拼团')
  expect(app.has('您已参与该活动的拼团')).toBe(false)
})

it('has buyers confirm what an activity asks, and keeps their choice until they do', async () => {
  const app = await openApp('/customAddons1/GroupBuyCopy/goodsDetail?active_id=5003', { as: 'shopper' })
  await app.tap('我要开团')
  await app.tap('100g 罐装')
  await app.tap('我要开团')
  await app.tap('再想想')
  expect(app.route).toBe('/customAddons1/GroupBuyCopy/goodsDetail')
  await app.tap('我要开团')
  await app.tap('确定')
  expect(app.query?.key).toBe('group_buy_copy')
})

it.each([
  ['拼团中', '/plugins/group_buy/groupDetail'],
  ['拼团成功', '/plugins/pages/order/detail'],
  ['拼团失败', '/plugins/group_buy/orderList'],
])('leads from an order that is %s to %s', async (tab, route) => {
  const app = await openApp('/plugins/group_buy/orderList', { as: 'shopper' })
  await app.tap(tab)
  await app.tap('x1')
  expect(app.route).toBe(route)
})

it('pays an order that waits, and shows its group', async () => {
  const app = await openApp('/plugins/group_buy/orderList', { as: 'shopper' })
  await app.tap('去支付')
  await payFromBalance(app, '374.25')
  expect([app.route, app.query?.open_group_id]).toEqual(['/plugins/group_buy/groupDetail', '916'])
  expect(app.text).toContain('邀请好友')
})

it('leaves it to the mall whether an activity has begun', async () => {
  const mall = new Mall()
  const coming = mall.of(catalogue).all.find((goods) => activityState(goods, mall.now()) === SaleState.coming)
  const active_id = campaignId(coming?.id ?? 0)
  const app = await openApp(`/plugins/group_buy/goodsDetail?active_id=${active_id}`, { as: 'shopper', mall })
  for (const words of ['我要开团', '本白', 'M', '我要开团', '提交订单']) await app.tap(words)
  expect(app.text).toContain('活动未开始')
})
