import { expect, it } from 'vitest'
import { checkoutOf } from '@/modules/orderKinds'
import { blockApi } from '@/decorate/blocks/api'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { rankingHome } from '@mall/decoration/rankingHome'
import { demoPeople } from '@mall/stock/people/people'
import { wallet } from '@mall/stock/money/wallet'
import { payFromBalance } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { activityTab } from './activityTab'
import { publicRankingApi } from './api'

const folder = '/customAddons3/PublicRanking'
it('leads from the home through a purchase to the new place in the queue', async () => {
  const app = await openApp(`${folder}/diyIndex`, { as: 'shopper' })
  await app.tap('正山小种 松烟香')
  expect([app.route, app.query]).toEqual([`${folder}/goodsDetail`, { proId: '3' }])
  await app.tap('立即购买')
  await app.tap('100g 罐装')
  await app.tap('立即购买')
  expect(app.query?.key).toBe('PublicRanking')
  await app.doubleTap('提交订单')
  await payFromBalance(app, '96.20')
  expect(app.route).toBe(`${folder}/paySuccess`)
  expect(app.text).toMatch(/支付完成 ￥96.20 恭喜您，您已成功加入排队有奖活动队列/)
  expect(app.mall.callsOf(checkoutOf('PublicRanking').create({}))).toHaveLength(1)
  await app.tap('分享活动')
  await app.tap('复制链接')
  expect(phone.clipboard).toContain(`${folder}/goodsDetail?`)
  await app.tap('查看订单')
  expect(app.route).toBe('/plugins/pages/order/detail')
  const { id } = app.query ?? {}

  await app.open(`${folder}/publicRankingDetail`)
  await app.tap('排队中 3')
  await app.tap('排队进度')
  expect([app.route, app.query]).toEqual([`${folder}/schedulingDetail`, { id }])
})

it('says nothing of a payment that it can’t find, until another try does', async () => {
  const mall = new Mall()
  mall.refuseNext(publicRankingApi.getPayResult, '系统繁忙')
  const app = await openApp(`${folder}/paySuccess?trade_id=834`, { as: 'shopper', mall })
  expect([app.has('系统繁忙'), app.has('支付完成')]).toEqual([true, false])
  await app.tap('重新加载')
  expect(app.has('支付完成')).toBe(true)
  answer(publicRankingApi.getPayResult, () => ({ goods_id: 0, order_id: 0 }))
  await app.open(`${folder}/paySuccess?trade_id=835`)
  expect([app.has('支付单不存在'), app.has('支付完成')]).toEqual([true, false])
  answer(publicRankingApi.getPayResult, () => ({ pay_fee: '98.00' }))
  await app.open(`${folder}/paySuccess?trade_id=834`)
  expect(app.text).toContain('支付完成 ￥98.00')
  expect([app.has('返回首页'), app.has('查看订单')]).toEqual([true, false])
  await app.open(`${folder}/paySuccess?trade_id=836`)
  expect(app.text).toMatch(/支付结果待确认 ￥98.00 暂未收到这笔付款/)
})

it('tells who may not take part why, before any login', async () => {
  const app = await openApp(`${folder}/goodsDetail?proId=6`)
  await app.tap('立即购买')
  expect([app.route, app.has('该活动仅限受邀会员参与')]).toEqual([`${folder}/goodsDetail`, true])
})

it('says that its home was never decorated, and keeps what was there', async () => {
  const app = await openApp(`${folder}/diyIndex`, { as: 'shopper' })
  answer(publicRankingApi.getHome, () => [])
  await app.pullDown()
  expect([app.has('请先去公排奖励装修页点击保存'), app.has('排队有礼')]).toEqual([true, true])
})

it('draws the way to one’s places also where its title has been stored as a number', async () => {
  const home = rankingHome().map((block) =>
    block.funcListItem.type === 'public-ranking-activity' ? { ...block, data: { title: 2027 } } : block,
  )
  answer(publicRankingApi.getHome, () => ({ content: JSON.stringify(home) }))
  const app = await openApp(`${folder}/diyIndex`, { as: 'shopper' })
  expect(app.has('2027')).toBe(true)
})

it('goes on with each goods block at the end of its home, in the chosen category', async () => {
  answer(publicRankingApi.getHome, () => ({
    content: JSON.stringify([...rankingHome(), rankingHome().at(-1)]),
  }))
  const app = await openApp(`${folder}/diyIndex`, { as: 'shopper' })
  await app.reachBottom()
  const pages = app.mall.callsOf(blockApi.rankingGoods).map(({ query }) => query.page)
  expect(pages).toEqual(['1', '1', '2', '2'])
  await app.tap('护肤')
  expect(app.mall.callsOf(blockApi.rankingGoods).at(-1)?.query).toMatchObject({ page: '1', category_id: '5' })
})

it('lists what was searched once, by whatever key the server names it', async () => {
  const goods = { title: '春茶节', cover_pic: '', activity_price: 9 }
  answer(blockApi.rankingGoods, () => ({ list: { 8: { ...goods, goods_id: 8 } } }))
  const app = await openApp(`${folder}/goodsList?keyword=茶`)
  await app.reachBottom()
  expect(app.mall.callsOf(blockApi.rankingGoods)).toHaveLength(1)
  await app.tap('春茶节')
  expect(app.query).toEqual({ proId: '8' })
  answer(blockApi.rankingGoods, () => ({}))
  await app.open(`${folder}/goodsList?keyword=咖啡`)
  expect(app.has('暂无商品')).toBe(true)
})

it('searches its own goods also for whoever comes from the search of the mall', async () => {
  const app = await openApp('/pages/search/index')
  await app.open(`${folder}/goodsList?keyword=茶`)
  await app.tap('搜索商品')
  expect([app.has('搜索活动商品'), app.query]).toEqual([true, { from: 'public-ranking' }])
})

it('tells what has become of a place', async () => {
  const app = await openApp(`${folder}/schedulingDetail?id=832`, { as: 'shopper' })
  expect(app.text).toMatch(/排队编号 832 .* 奖励进度 100% 已完成/)
  expect(app.text).toMatch(/\+1.92 .*排位调整（后台设置） .* 前进3位/)
})

it('exchanges equity value once an account is chosen, with the fee taken out of it', async () => {
  const mall = new Mall()
  const holds = () => mall.of(wallet).holds(demoPeople.shopper.user_id, 'score')
  const before = holds()
  const app = await openApp(`${folder}/publicRankingDetail`, { as: 'shopper', mall })
  await app.tap('权益转出 >')
  await app.type('使用权益值', '100')
  await app.tap('立即兑换')
  expect(app.has('您确认兑换吗？')).toBe(false)
  await app.tap('兑换到账类型')
  await app.tap('积分')
  await app.tap('确认')
  expect(app.text).toContain('兑换手续费：5% 手续费扣除权益值：5 预计到账积分： 950.00')
  await app.doubleTap('立即兑换')
  await app.tap('确定')
  expect(holds() - before).toBe(950)
  expect(app.text).toMatch(/权益值 42.03 .*兑换积分 .* 950.00 使用权益： 100.00 手续费： 5.00/)
  await app.tap('全部兑换')
  expect(app.text).toContain('手续费扣除权益值：2.1')
})

const usual = 'https://cdn.example.com/diy/public-ranking/activity-me.png?v=2'
it.each([
  [{ isShowBg: 1, bgUrl: usual }, { left: '0px' }, '/diy/public-ranking/activity-me-left.png'],
  [{ isShowBg: 1 }, { right: 0 }, '/diy/public-ranking/activity-me.png'],
  [{ isShowBg: 1, bgUrl: '/own.png' }, { left: 0 }, '/own.png'],
  [{ bgUrl: '/own.png' }, undefined, undefined],
])('a floating tab %j at %j has the picture %s', (data, place, picture) => {
  expect(activityTab(data, place).picture).toBe(picture)
})
