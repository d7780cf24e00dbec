import { expect, it, vi } from 'vitest'
import { answer } from '@mall/engine'
import { bills } from '@mall/stock/money/bills'
import { payFromBalance } from '@tests/accountSteps'
import { openApp, type OpenApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { cashierApi } from '@/modules/cashier/cashierApi'
import { share } from '@/platform/share'
import { storedText } from '@/platform/storage'
import { brenquilApi, datingApi } from '../../api'
import type { DatingActivity } from '../../community'
import { invitation, placesText, registeredLines, stateOf } from './activities'

vi.mock(import('@/platform/share'), () => ({ share: vi.fn(async () => true) }))

const folder = '/customDesigns/Brenquil/Sarvelle/eventRegistration'
const free = 1
const paid = 2
const joined = 3
const open = (page: string) => openApp(`${folder}/${page}`, { as: 'shopper' })
const created = (app: OpenApp) => app.mall.callsOf(brenquilApi.activityCreate).length

it('asks for the events of each tab by the numbers that lists have for them', async () => {
  const app = await open('index?isUser=0')
  const asked = () => app.mall.callsOf(brenquilApi.getActivityList).map(({ query }) => query.activity_status)
  await app.tap('活动进行中')
  await app.tap('已结束')
  expect(asked().map(Number)).toEqual([3, 1, 2])
  expect(app.text).toContain('老电影放映会')
})

it('shows how far one’s own events have come', async () => {
  const app = await open('index')
  expect(app.text).toMatch(/我的活动.*陶艺下午茶.*离开始还有2天3小时.*老电影放映会.*活动已结束/)
  expect(app.text).not.toContain('已参与人员')
})

it('registers for a free event, which then says so', async () => {
  const app = await open('index?isUser=0')
  await app.tap('春日徒步：九溪看茶山')
  await app.tap('报名中')
  await app.doubleTap('去报名')
  expect([app.route, app.has('报名成功'), created(app)]).toEqual([`${folder}/orderSubmit`, true, 1])
  await app.wait(1500)
  expect([app.route, app.query]).toEqual([`${folder}/orderResult`, { audit_status: '1' }])
  await app.tap('返回活动详情')
  expect([app.route, app.has('18人')]).toEqual([`${folder}/detail`, true])
  await app.tap('已报名', 1)
  expect(app.route).toBe(`${folder}/detail`)
})

it('pays one trade, however often its cashier is closed', async () => {
  const app = await open(`detail?id=${paid}`)
  await app.tap('报名中')
  expect(app.text).toMatch(/人均 ?98 ?元.*合计： ￥ 88 .20/)
  await app.tap('去支付')
  await app.tap('关闭')
  expect([app.route, app.has('去支付')]).toEqual([`${folder}/orderSubmit`, true])
  await app.tap('去支付')
  await payFromBalance(app, '88.20')
  expect([created(app), app.mall.callsOf(cashierApi.pay).length]).toEqual([1, 1])
  expect([app.route, app.query]).toEqual([`${folder}/orderResult`, { audit_status: '1' }])
  await app.tap('返回活动详情')
  expect(app.has('女生：8人')).toBe(true)
})

it('takes no other fee than the one that is shown', async () => {
  const app = await open(`orderSubmit?id=${paid}`)
  answer(brenquilApi.activityPreview, () => ({ price: '98.00' }))
  await app.tap('去支付')
  expect([created(app), app.has('价格已更新，请确认后再提交')]).toEqual([0, true])
  await app.tap('去支付')
  expect(app.has('确认支付 ￥98.00')).toBe(true)
})

it('opens the page that the mall names after the payment', async () => {
  answer(brenquilApi.activityCreate, (_, visit) => {
    const { id, no } = visit.of(bills).open(visit.user.user_id, 8820, () => {})
    const transaction = { trade_no: no, trade_id: id }
    return { is_need_pay: 1, transaction, pay_success_page: '{"route":"/pages/user/index"}' }
  })
  const app = await open(`orderSubmit?id=${paid}`)
  await app.tap('去支付')
  await payFromBalance(app, '88.20')
  expect(app.route).toBe('/pages/user/index')
})

it('registers once, though the reply got lost', async () => {
  const app = await open(`orderSubmit?id=${free}`)
  app.mall.loseReply(brenquilApi.activityCreate)
  await app.tap('去报名')
  expect(app.has('报名成功')).toBe(false)
  await app.tap('去报名')
  await app.wait(1500)
  expect([created(app), app.query]).toEqual([1, { audit_status: '1' }])
})

it('tells nobody that they have registered for an event that isn’t paid', async () => {
  const app = await open(`orderSubmit?id=${paid}`)
  const event = await brenquilApi.getActivityDetail({ id: paid })
  answer(brenquilApi.getActivityDetail, () => ({ ...event, is_registration: 1 }))
  app.mall.loseReply(brenquilApi.activityCreate)
  await app.tap('去支付')
  await app.tap('去支付')
  expect([app.has('报名成功'), app.has('确认支付 ￥88.20')]).toEqual([false, true])
})

it('leaves an order that the mall refuses, and says why', async () => {
  const app = await open(`detail?id=${joined}`)
  await app.open(`${folder}/orderSubmit`, { id: joined })
  expect([app.route, app.has('您已报名该活动')]).toEqual([`${folder}/orderSubmit`, true])
  await app.wait(1500)
  expect(app.route).toBe(`${folder}/detail`)
})

it('leads who may not register to their profile', async () => {
  const app = await openApp(`${folder}/detail?id=${free}`, { as: 'newcomer' })
  await app.tap('报名中')
  expect(app.mall.callsOf(datingApi.pageAccess)[0]?.query).toEqual({ type: '/activity/join' })
  expect(app.route).toBe(`${folder}/detail`)
  await app.tap('前往')
  expect(app.route).toBe('/customDesigns/Brenquil/Sarvelle/user/userEntry')
})

it('finds the event behind a scanned poster, and keeps who has shared it', async () => {
  const app = await open(`detail?scene=${paid}-205`)
  expect([app.has('八分钟约会 · 新年专场'), storedText('pid').get()]).toEqual([true, '205'])
})

it('sends a chat the landing page, which leads on to the event', async () => {
  const app = await open(`detail?id=${free}`)
  await app.tap('分享海报')
  await app.tap('分享给好友')
  const [[{ href = '', ...card } = {}] = []] = vi.mocked(share).mock.calls
  expect(card).toMatchObject({ provider: 'weixin', scene: 'WXSceneSession', type: 0 })
  const { searchParams } = new URL(href)
  expect(searchParams.get('url')).toMatch(/\/#\/customDesigns\/.*\/detail\?id=1$/)
  expect(searchParams.get('title')).toBe('一起参加「春日徒步：九溪看茶山」')
})

it('makes a poster though its words had failed to come', async () => {
  const app = await open(`detail?id=${free}`)
  app.mall.refuseNext(brenquilApi.activityShare, '暂无海报')
  await app.tap('分享海报')
  // The choice in the sheet that has opened.
  await app.tap('分享海报')
  await app.wait(500)
  expect(phone.drawn.join('')).toContain('一起参加「春日徒步：九溪看茶山」')
})

it.each([
  ['/detail?id=2', 7, '/detail?id=2&pid=7'],
  ['/detail?scene=a%26b', undefined, '/detail?scene=a%26b'],
])('a poster for %s shared by %s leads to %s', (page, pid, address) => {
  expect(invitation(page, pid)).toBe(address)
})

it.each<[DatingActivity, string, string[], string | undefined]>([
  [{ join_num: 30, is_limit_sex: 0, sign_up_num: 4, activity_status: 0 }, '参与人数：30人', ['4人'], 'open'],
  [
    { join_num: 12, is_limit_sex: 1, man_num: 6, activity_status: 4 },
    '参与人数：12人（男生6人、女生0人）',
    ['男生：', '女生：'],
    'closed',
  ],
  [{ activity_status: 5 }, '参与人数：0人', [], undefined],
])(
  'tells of %j for how many it is, who has registered and whether one can',
  (activity, places, lines, state) => {
    expect([placesText(activity), registeredLines(activity), stateOf(activity)]).toEqual([
      places,
      lines,
      state,
    ])
  },
)
