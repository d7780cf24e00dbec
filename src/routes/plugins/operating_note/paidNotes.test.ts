import { expect, it } from 'vitest'
import { payFromBalance } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import type { DemoPerson } from '@mall/stock/people/people'
import { wallet } from '@mall/stock/money/wallet'
import { posts } from '@mall/stock/people/posts'
import { paidNoteApi } from './api'

const folder = '/plugins/operating_note'

it('sells a note once, however often the cashier is closed, and shows it by itself', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.tap('开一家社区小店，我踩过的坑')
  expect(app.text).toContain('购买后可解锁内容')
  expect(app.text).not.toContain('选址不只看人流')
  await app.doubleTap('立即订阅')
  await app.tap('关闭')
  await app.tap('立即订阅')
  await payFromBalance(app, '9.90')
  expect(app.text).toContain('选址不只看人流')
  expect(app.has('立即订阅')).toBe(false)
  expect(app.mall.callsOf(paidNoteApi.buy)).toHaveLength(1)
  await app.back()
  expect(app.has('9.90元')).toBe(false)
})

it('asks nobody to pay again for a note that couldn’t be shown once it was paid', async () => {
  const app = await openApp(`${folder}/detail?id=1`, { as: 'shopper' })
  await app.tap('立即订阅')
  await app.tap('余额支付')
  await app.tap('确认支付 ￥9.90')
  app.mall.refuseNext(paidNoteApi.detail, '系统繁忙')
  await app.press('123456')
  expect(app.has('支付结果确认中，请稍后再试')).toBe(true)
  await app.tap('立即订阅')
  expect(app.text).toContain('选址不只看人流')
})

it('lists what a search has found, which can be followed by another', async () => {
  const app = await openApp(`${folder}/index`)
  await app.tap('搜索笔记')
  await app.type('搜索笔记', '供应商')
  await app.tap('搜索', 1)
  expect([app.route, app.query]).toEqual([`${folder}/index`, { type: 'search', keyword: '供应商' }])
  expect(app.text).toContain('我们怎样挑选一家供应商')
  expect(app.text).not.toContain('三十天整理好一个家')
  await app.tap('供应商')
  expect(app.route).toBe('/pages/search/index')
})

it('takes points for a note that is sold for them', async () => {
  const app = await openApp(`${folder}/detail?id=4`, { as: 'shopper' })
  const points = () => app.mall.of(wallet).holds(101, 'score')
  const before = points()
  expect(app.text).toContain('60积分')
  await app.tap('立即订阅')
  expect(app.has('微信支付')).toBe(false)
  await app.tap('积分支付')
  await app.tap('确认支付')
  await app.press('123456')
  expect(app.text).toContain('每天只收一个抽屉')
  expect(points()).toBe(before - 60)
})

it.each([
  [
    'one of the mall’s own, under its name',
    3,
    'shopper',
    ['青禾生活馆', '先去看仓库'],
    ['关注', '说点什么…'],
  ],
  ['somebody else’s', 2, 'shopper', ['一颗栗子', '关注', '说点什么…', '去购买'], ['立即订阅']],
  ['one’s own', 1, 'promoter', ['选址不只看人流'], ['关注', '取消关注', '立即订阅']],
  ['a closed one', 5, 'newcomer', ['暂无权限'], ['会员内刊：下个季度的新品', '首页', '立即订阅']],
] satisfies [string, number, DemoPerson, string[], string[]][])(
  'shows %s',
  async (_, id, as, shown, missing) => {
    const app = await openApp(`${folder}/detail?id=${id}&pid=202`, { as })
    expect(shown.filter((words) => !app.text.includes(words) && !app.has(words))).toEqual([])
    expect(missing.filter((words) => app.has(words))).toEqual([])
  },
)

it('plays a video that has been bought, over whose cover it was sold', async () => {
  const app = await openApp(`${folder}/video/index?id=6`, { as: 'shopper' })
  expect(document.querySelector('video')).toBeNull()
  await app.tap('立即订阅')
  await payFromBalance(app, '19.90')
  expect(document.querySelector('video')).not.toBeNull()
  expect(app.has('立即订阅')).toBe(false)
})

it('publishes a note for points, which nobody else reads without paying', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.tap('发布')
  await app.tap('文本')
  await app.type('写下您的经验，第一行将作为标题', '怎样洗茶巾\n只用清水。')
  await app.tap('选择分类')
  await app.tap('确认')
  await app.tap('阅读权限')
  expect(app.has('价格')).toBe(false)
  await app.tap('积分解锁')
  await app.tap('确认')
  await app.type('请填写价格', '1.5')
  await app.tap('确认发布')
  expect(app.text).toContain('请填写正确的价格')
  await app.type('请填写价格', '15')
  await app.tap('确认发布')
  await app.wait(2000)
  expect(app.route).toBe(`${folder}/index`)
  const [{ id = 0 } = {}] = app.mall.of(posts).search({ kind: 'note', keyword: '怎样洗茶巾' })
  const other = await openApp(`${folder}/detail?id=${id}`, { as: 'newcomer', mall: app.mall })
  expect(other.text).toContain('15积分')
  expect(other.text).not.toContain('只用清水')
})
