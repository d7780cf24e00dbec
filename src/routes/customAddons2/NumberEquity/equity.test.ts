/*
 * Runs the share pages against a mock mall and checks both what is shown and which queries were
 * sent. The tests cover a transfer with its effect on the pages behind it, the project filter, the
 * date range, failed requests and a member without beans of their own.
 */
import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { demoPeople } from '@mall/stock/people/people'
import { Mall } from '@mall/index'
import { openApp } from '@tests/kit'
import { memberApi, numberEquityApi } from './api'

const { promoter } = demoPeople

it('gives whole shares that are there to a member who was found, and shows what is left', async () => {
  const app = await openApp('/customAddons2/NumberEquity/My', { as: 'shopper' })
  expect(app.text).toContain('我的项目(3) 1 城南茶馆 25% 个人占比 我的份额个数 250')
  await app.tap('份额转让')
  // One more than the 250 held, so the form has to refuse it.
  await app.type('请输入转让数量', '251')
  await app.type('请输入用户ID/手机号', promoter.mobile)
  await app.tap('搜索')
  expect(app.mall.callsOf(memberApi.find).at(-1)?.query).toEqual({ user_id: promoter.mobile, type: '2' })
  expect(app.text).toContain('周启航')
  expect(app.text).toContain('转让数量超过当前份额数量')
  await app.tap('确认转让')
  // No cancel button means that the question was never asked.
  expect(app.has('取消')).toBe(false)

  await app.type('请输入转让数量', '50')
  // Two quick taps must lead to one transfer; the list of calls below holds a single entry.
  await app.doubleTap('确认转让')
  expect(app.text).toContain('确认向 周启航 转让 50 份额？')
  await app.tap('确定')
  expect(app.text).toContain('转让成功')
  // For the next gift to the same member.
  expect(app.text).toMatch(/当前份额 200 .*周启航/)
  // The receiver was found by mobile number, yet the query carries their user id.
  expect(app.mall.callsOf(numberEquityApi.transfer).map(({ query }) => query)).toEqual([
    { equity_id: 1, user_id: String(promoter.user_id), equity_num: '50' },
  ])
  await app.back()
  // The page behind has to load again: 250 shares were 25%, so the whole is 1000 and the 200 left
  // are 20%.
  expect(app.text).toContain('20% 个人占比 我的份额个数 200')
  await app.tap('份额记录')
  expect(app.text).toMatch(/份额记录 全部 城南茶馆 [-\d]+ [:\d]+ -50 转让/)
})

it('lists the changes of one project', async () => {
  const app = await openApp('/customAddons2/NumberEquity/Record?title=份额', { as: 'shopper' })
  await app.tap('全部')
  await app.tap('社区果园')
  await app.tap('确认')
  expect(app.text).not.toContain('湖畔民宿')
  // The page asks for all projects on opening and once more after the choice; query values are
  // compared as text.
  expect(app.mall.callsOf(numberEquityApi.changes).map(({ query }) => query.equity_id)).toEqual(['', '3'])
})

it('shows the beans of a project, of all days or of some', async () => {
  const app = await openApp('/customAddons2/NumberEquity/BeanDetail?equity_id=2', { as: 'shopper' })
  expect(app.text).toMatch(/我的历史营业豆 .*湖畔民宿 .*我的营业豆/)
  await app.tap('开始时间 至 结束时间')
  // Tapping the same day twice makes it both start and end of the range.
  await app.tap('1')
  await app.tap('1')
  await app.tap('确定')
  expect(app.text).not.toContain('2026-12-31')
  await app.tap('清除')
  expect(app.text).toContain('2026-12-31')
  // Each change of the dates starts again at page 1, and clearing the range sends `dates` empty as
  // at first.
  expect(app.mall.callsOf(numberEquityApi.beans).map(({ query }) => query)).toEqual([
    { equity_id: '2', page: '1', dates: '' },
    { equity_id: '2', page: '1', dates: '2027-01-01,2027-01-01' },
    { equity_id: '2', page: '1', dates: '' },
  ])
})

it('tells the beans also without the names of the projects, but none of other days', async () => {
  const mall = new Mall()
  // Only the options fail here, which must not keep the totals from showing.
  mall.lose(numberEquityApi.options)
  const app = await openApp('/customAddons2/NumberEquity/BeanDetail?equity_id=2', { as: 'shopper', mall })
  expect(app.text).toMatch(/我的历史营业豆 \d+ 项目历史营业豆 \d+/)
  // Now the beans fail too. The earlier totals belong to other dates, so they have to give way to
  // dashes.
  mall.lose(numberEquityApi.beans)
  await app.tap('开始时间 至 结束时间')
  await app.tap('1')
  await app.tap('1')
  await app.tap('确定')
  expect(app.text).toContain('我的历史营业豆 -- 项目历史营业豆 --')
})

it('hides beans of their own from members who get none, and names no project that they have left', async () => {
  // The reply holds `my_day_beans` although the flag is false, which proves that the flag alone
  // hides the figure.
  answer(numberEquityApi.beans, () => ({
    list: [{ date: '2027-01-01', my_day_beans: 3, day_beans: 8 }],
    is_show_self: false,
    total_beans: 80,
  }))
  // Project 9 isn't among the options, so the filter shows the general label 项目名称.
  const app = await openApp('/customAddons2/NumberEquity/BeanDetail?equity_id=9', { as: 'shopper' })
  expect(app.text).toMatch(/项目历史营业豆 80 项目名称 .*2027-01-01 今日营业豆 8/)
  expect(app.text).not.toContain('我的')
})
