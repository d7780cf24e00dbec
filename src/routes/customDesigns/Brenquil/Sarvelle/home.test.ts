/*
 * Drives the community's home and what is reached from it through the whole app, against a mall
 * that the tests can hold, refuse or lose calls of. `openHome` brings the app to a settled home; a
 * test then taps by visible text and compares the route, the screen and the calls the mall has
 * received. The tables in between check the small helpers for rights, options and notices without
 * opening a page.
 */
import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { logIn } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { takeLoggedErrors } from '@tests/setup'
import { brenquilApi, datingApi } from '../api'
import { createData } from '../createData'
import { hasUsePermission } from '../levelRights'
import { offerReport } from '../offerReport'
import { noticeKind } from './message/noticeKinds'

const folder = '/customDesigns/Brenquil/Sarvelle'
async function openHome(as: 'shopper' | 'newcomer' = 'shopper') {
  const app = await openApp(`${folder}/index`, { as })
  // Until the chat service has been asked for what waits there.
  await app.wait(500)
  return app
}

// The type counts as much as the value: the number 1 grants `can_chat`, the text '1' doesn't.
// `is_not_allow_photo` and `is_limit_chat` are worded as bans, so there 0 grants. `vip` is granted
// by the mere text '0', and refused when undefined.
it.each([
  ['can_chat', 1, true],
  ['can_chat', '1', false],
  ['is_allow_photo', 0, false],
  ['is_not_allow_photo', 0, true],
  ['is_limit_chat', 0, true],
  ['is_limit_chat', 1, false],
  ['is_can_see_user_follow', 1, true],
  ['is_block_advertisement', '1', false],
  ['vip', '0', true],
  ['vip', undefined, false],
])('a level whose %s is %j grants it: %s', (key, value, isGranted) => {
  expect(hasUsePermission({ [key]: value }, key)).toBe(isGranted)
})

it('offers numbers as texts, and as bounds of a range', () => {
  const ages = { start: 18, end: 20, unit: '岁' }
  expect(createData(ages)).toEqual({ 18: '18岁', 19: '19岁', 20: '20岁' })
  // As a range, each lower bound carries the numbers above it: 18 offers 19 and 20, 19 offers 20,
  // and 20 has no upper bound left, hence undefined instead of an empty list.
  const uppers = createData({ ...ages, format: 'range' }).map(({ value, children }) => [
    value,
    children?.map((upper) => upper.value),
  ])
  expect(uppers).toEqual([
    [18, [19, 20]],
    [19, [20]],
    [20, undefined],
  ])
  // A start beyond the end gives no options and doesn't throw.
  expect(createData({ ...ages, start: 21, format: 'array' })).toEqual([])
})

it('leads who may not enter speed dating to their profile, and tells why', async () => {
  const app = await openHome('newcomer')
  await app.tap('速配专区')
  // The route is still the home here: the reason is told first, and the member decides whether to
  // go.
  expect([app.route, app.has('请先完善您的交友资料，再使用该功能')]).toEqual([`${folder}/index`, true])
  await app.tap('前往')
  expect([app.route, app.query]).toEqual([`${folder}/user/userEntry`, { id: '102', isUser: '1' }])
})

it('tells of a refusal without words, and of a question that got lost', async () => {
  const app = await openHome()
  answer(datingApi.pageAccess, (_, visit) => {
    // Refused with an empty message, the page has to find words of its own.
    visit.msg = ''
    return { result: false }
  })
  await app.tap('速配专区')
  expect(app.has('请先完善您的资料，再使用该功能')).toBe(true)
  await app.tap('关闭')
  app.mall.lose(datingApi.pageAccess)
  await app.tap('速配专区')
  expect([app.route, app.has('系统繁忙，请稍后再试')]).toEqual([`${folder}/index`, true])
  takeLoggedErrors()
})

it('narrows the members by what was confirmed, until they are sorted anew', async () => {
  const app = await openHome()
  const asked = () => app.mall.callsOf(datingApi.members).at(-1)?.query
  await app.tap('地区')
  await app.tap('江苏省')
  await app.tap('性别')
  await app.tap('女')
  // Sex narrows the list at once, while the province was tapped but never confirmed, so it must
  // not slip into this request.
  expect(asked()).toMatchObject({ page: 1, sex: 2, province_id: '', city_id: '', age_start: 18, age_end: 99 })
  await app.tap('地区')
  await app.tap('江苏省')
  await app.tap('苏州市')
  await app.tap('确认筛选')
  expect(asked()).toMatchObject({ sex: 2, province_id: 20_000, city_id: 20_200, sort: 'recommend' })
  await app.tap('最新')
  // Compared as a whole, since the new order must also drop the sex and city chosen above, not
  // merely change `sort`.
  expect(asked()).toEqual({
    page: 1,
    sort: 'newest',
    sex: '',
    province_id: '',
    city_id: '',
    district_id: '',
    age_start: 18,
    age_end: 99,
    marriage: '',
    income: '',
  })
})

it('counts notices anew only when they have been marked as read', async () => {
  const app = await openHome()
  const badge = () => app.screen[0]?.querySelector('.tab-row .van-badge')?.textContent
  expect(badge()).toBe('3')
  // While the answer is held back, the badge must already be gone: it doesn't wait for the mall.
  const release = app.mall.hold(datingApi.markRead)
  await app.tap('系统消息')
  expect([app.route, badge()]).toEqual([`${folder}/message/system-notice`, undefined])
  release()
  await app.settle()
  // Two counts in all, the one on opening and the one after the marking went through.
  expect([badge(), app.mall.callsOf(datingApi.unread).length]).toEqual([undefined, 2])
  await app.tap('系统消息')
  // Tapping the tab that is already open marks the notices once more.
  expect(app.mall.callsOf(datingApi.markRead)).toHaveLength(2)
})

it('counts the notices of who logs in on the way to speed dating', async () => {
  const app = await openApp(`${folder}/index`)
  await app.tap('速配专区')
  await logIn(app, '13800000001')
  // The login returns to the home instead of going on to speed dating, and the badge appears
  // without a reload.
  expect([app.route, app.screen[0]?.querySelector('.tab-row .van-badge')?.textContent]).toEqual([
    `${folder}/index`,
    '3',
  ])
})

it('keeps the way out of the notices when their number fails', async () => {
  const app = await openApp(`${folder}/message/system-notice`, { as: 'shopper' })
  // Set after the page has opened, so that the refusal meets the count that the next tap sets off.
  app.mall.refuseNext(datingApi.unread, '统计失败')
  await app.tap('系统消息')
  expect(app.has('统计失败')).toBe(true)
  await app.tap('首页')
  expect(app.route).toBe(`${folder}/index`)
})

it.each([
  ['动态评论', '/personal/dynmicsDetail', { id: '1', type: '1' }],
  ['情人墙评论', '/personal/dynmicsDetail', { id: '1', type: '2' }],
  ['资料审核', '/user/userEntry', { id: '101', isUser: '1' }],
  ['举报个人主页', '/user/index', {}],
])('a notice of the kind %s opens %s', async (kind, route, query) => {
  const app = await openApp(`${folder}/message/system-notice`, { as: 'shopper' })
  // Scrolls on first, so that cards beyond the first load can be found too.
  await app.reachBottom()
  const card = app.find(`类型：${kind}`).closest('article')
  card?.querySelector('button')?.click()
  await app.settle()
  expect([app.route, app.query]).toEqual([`${folder}${route}`, query])
})

// An unknown number is shown as it is, and a notice without any type gets a general word; both
// keep the blue of ordinary notices.
it.each([
  [{ type: 21 }, '21'],
  [{}, '通知'],
])('a notice %j of a kind that the app does not know is called %s', (notice, text) => {
  expect(noticeKind(notice)).toMatchObject({ text, colour: '#3d76f3' })
})

it('closes the home of a community that is switched off, and gives the mall its colour back', async () => {
  // Starts on the mall's own page to note its usual colour, which must be back once the community
  // has closed.
  const app = await openApp('/pages/index/index', { as: 'shopper' })
  const colour = () => document.documentElement.style.getPropertyValue('--accent')
  const usual = colour()
  app.mall.refuseNext(datingApi.settings, '', { code: -4 })
  await app.open(`${folder}/index`)
  // The community's colour still holds while the message stands; it goes when that is confirmed.
  expect([app.has('插件暂未开启'), colour()]).toEqual([true, '#FF588C'])
  await app.tap('确定')
  await app.wait(500)
  expect([app.route, colour()]).toEqual(['/pages/index/index', usual])
})

it('sends the token of the add-on with its own calls alone', async () => {
  const app = await openHome()
  localStorage.setItem('kelmontToken', 'abc')
  await brenquilApi.getUserLevelConfig()
  await datingApi.profile()
  // The last two calls, in the order they were made: the first carries the token, the second has
  // no such header.
  const tokens = app.mall.calls.slice(-2).map(({ headers }) => headers['x-access-kelmont-token'])
  expect(tokens).toEqual(['abc', undefined])
})

it('leads from "更多" beside a post to the page that reports it', async () => {
  const app = await openHome()
  // Not awaited, so that the taps below can answer the choice it opens.
  void offerReport(201, 7)
  await app.settle()
  await app.tap('举报')
  await app.wait(500)
  expect([app.route, app.query]).toEqual([`${folder}/personal/report`, { id: '201', cid: '7' }])
})
