/*
 * Checks the draw itself, from the tap to the shown result, and the list of campaigns. The mall's
 * answers are set per test, mostly for `getLuckDrawUser`, which decides whether somebody has won,
 * missed or isn't qualified.
 */
import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { DrawOutcome, DrawStatus, luckDrawApi, type LuckDrawRecord } from './api'

const page = '/customAddons2/LuckDraw/luckDraw'
const prize = (content: string) => ({ type: '积分', content })

it('keeps everybody waiting, shows what was won, and draws once', async () => {
  answer(luckDrawApi.getLuckDrawUser, () => ({
    show_type: DrawOutcome.won,
    prize_arr: ['一等', '二等', '三等', '四等'].map(prize),
    last_list: [{ nickname: '知夏', content: '88积分' }],
  }))
  const app = await openApp(`${page}?draw_id=2`, { as: 'shopper' })
  await app.tap('立即抽奖')
  // After 2 of the 3 seconds the result must still be held back, even though the mall has
  // answered.
  await app.wait(2000)
  expect(app.text).toContain('正在抽奖')
  expect(app.has('恭喜您中奖啦')).toBe(false)
  await app.wait(1000)
  // Only the first three of the four prizes show until all are asked for.
  expect(app.text).toContain('三等 查看所有')
  expect(app.has('四等')).toBe(false)
  await app.tap('查看所有')
  expect(app.has('四等')).toBe(true)
  expect(app.has('查看所有')).toBe(false)
  await app.tap('确定')
  expect(app.text).toContain('知夏 88积分')

  await app.tap('刷新结果')
  await app.wait(3000)
  // Refreshing asks the mall a second time but doesn't celebrate the same win again.
  expect(app.has('恭喜您中奖啦')).toBe(false)
  expect(app.mall.callsOf(luckDrawApi.getLuckDrawUser)).toHaveLength(2)
})

it.each([
  ['', '非常抱歉，您未达标，暂无抽奖资格。'],
  ['请先升级', '请先升级'],
])('says at once why somebody may not take part: "%s"', async (prize_text, words) => {
  // No waiting here, unlike for a win. An empty reason is replaced by a general sentence, the
  // mall's own is shown as it is.
  answer(luckDrawApi.getLuckDrawUser, () => ({ show_type: DrawOutcome.unqualified, prize_text }))
  const app = await openApp(`${page}?draw_id=2`, { as: 'shopper' })
  await app.tap('立即抽奖')
  expect(app.text).toContain(words)
  expect(app.text).toContain('中奖名单')
})

it('leaves a campaign as it was that isn’t drawn yet', async () => {
  const app = await openApp(`${page}?draw_id=1`, { as: 'shopper' })
  await app.tap('立即抽奖')
  expect(app.text).toContain('活动尚未开奖')
  expect(app.text).not.toContain('中奖名单')
  await app.tap('购买')
  // The draw page is opened with `draw_id`, but the goods page expects `drawId`.
  expect(app.query).toEqual({ drawId: '1' })
})

it('asks for campaigns by their state, also those that have the code 0', async () => {
  const app = await openApp('/customAddons2/LuckDraw/index', { as: 'shopper' })
  await app.tap('未开始')
  expect(app.text).toContain('元宵灯会抽奖')
  // The first tab sends no state. 0 must not be taken for none, or the tab for coming draws would
  // show all of them.
  expect(app.mall.callsOf(luckDrawApi.getLuckDrawApiList).map(({ query }) => query.draw_status)).toEqual([
    undefined,
    '0',
  ])
})

/**
 * Leaves out id, name and `is_lottery`, which the tests below add as they need them.
 */
const campaign = {
  pic_url: '',
  draw_status: DrawStatus.ended,
  status_text: '已结束',
  start_date: '2026-12-01',
  end_date: '2026-12-31',
  is_pass: 1,
  is_multiple: 0,
}

it('is still to be drawn where the mall says so in text', async () => {
  // The text '0' is truthy, so a plain check would take this draw for one already seen.
  const is_lottery = '0' as never
  answer(luckDrawApi.getLuckDrawDetail, () => ({ ...campaign, id: 1, name: '年货节', is_lottery }))
  const app = await openApp(`${page}?draw_id=1`, { as: 'shopper' })
  expect(app.has('立即抽奖')).toBe(true)
})

it('keeps a result with its campaign when a newer one comes above it', async () => {
  const named = (id: number, name: string): LuckDrawRecord => ({ ...campaign, id, name })
  const list = [named(1, '旧活动')]
  answer(luckDrawApi.getLuckDrawApiList, () => ({ list }))
  answer(luckDrawApi.getLuckDrawUser, () => ({ show_type: DrawOutcome.unqualified }))
  const app = await openApp('/customAddons2/LuckDraw/index', { as: 'shopper' })
  await app.tap('立即抽奖')
  // The answer returns this same array, so the next load finds the new campaign on top.
  list.unshift(named(2, '新活动'))
  await app.pullDown()
  // The new campaign can still be drawn, while the old one, now second, keeps its result. If
  // results went by position, it would be the other way round.
  expect(app.text).toMatch(/新活动 .*立即抽奖 .*旧活动 .*刷新结果/)
})
