import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { addresses } from '@mall/stock/people/addresses'
import { demoPeople } from '@mall/stock/people/people'
import { logIn, payByWeChat } from '@tests/accountSteps'
import { openApp, type OpenApp } from '@tests/kit'
import { readInviter } from '@/store/inviter'
import { ExitRule, OutType, PlaceStatus, qrCodeQueueApi, type QrQueueSchedulingDetail } from './api'
import { boostTip, exitRules, progressOf } from './queueWords'

const folder = '/customAddons3/QrCodeQueue'
it('lets a guest join by a code after the login, once, and a friend boost the new place', async () => {
  const mall = new Mall()
  const app = await openApp('/pages/index/index?qcq=1', { mall })
  expect(app.route).toBe('/pages/public/login')
  await logIn(app, demoPeople.newcomer.mobile)
  expect(app.text).toContain('恭喜您！ 您已成功参与活动')
  await app.tap('查看排位')
  expect([app.route, mall.callsOf(qrCodeQueueApi.toJoinQueue)]).toMatchObject([
    `${folder}/personal/activity/detail`,
    { length: 1 },
  ])
  expect(app.text).toContain('助力进度 0%')
  const { id } = app.query ?? {}
  await app.back()
  expect(app.text).toContain('新年排队免单 所属排位 3')
  expect(mall.callsOf(qrCodeQueueApi.toJoinQueue)).toHaveLength(1)

  const friend = await openApp(`${folder}/index?scene=${id}-102`, { mall, as: 'shopper' })
  expect([readInviter(), friend.has('是否助力该排位')]).toEqual(['102', true])
  await friend.tap('确定')
  expect(friend.text).toMatch(/您已成功帮助用户新朋友（id:102）助力20%/)
  const own = await openApp(`${folder}/personal/activity/detail?id=${id}`, { mall, as: 'newcomer' })
  expect(own.text).toMatch(/助力进度 20%.*林小满（id：101） 助力20%/)
})

it('keeps a code whose person has to log in anew, and asks for that once', async () => {
  const mall = new Mall()
  mall.refuseNext(qrCodeQueueApi.toJoinQueue, '请先登录', { code: -1000 })
  const app = await openApp(`${folder}/personal/activity/list?qr_code_id=1`, { mall, as: 'newcomer' })
  expect(app.route).toBe('/pages/public/login')
  await app.back()
  expect(app.route).toBe(`${folder}/personal/activity/list`)
  await app.tap('去登录')
  await logIn(app, demoPeople.newcomer.mobile)
  expect(app.has('恭喜您！')).toBe(true)
})

it('joins once, also when the reply gets lost, and shows the place', async () => {
  const mall = new Mall()
  mall.loseReply(qrCodeQueueApi.toJoinQueue)
  const app = await openApp(`${folder}/personal/activity/list?qr_code_id=1`, { mall, as: 'newcomer' })
  expect(app.text).toContain('新年排队免单 所属排位 3')
  await app.tap('查看详情')
  await app.back()
  await app.reload()
  expect(mall.callsOf(qrCodeQueueApi.toJoinQueue)).toHaveLength(1)
})

it.each([
  ['pulls the page down', (app: OpenApp) => app.pullDown()],
  ['has a connection again', (app: OpenApp) => (window.dispatchEvent(new Event('online')), app.settle())],
])('joins a queue that the code didn’t reach once the person %s', async (_, tryAgain) => {
  const mall = new Mall()
  mall.lose(qrCodeQueueApi.getSceneInfo)
  const app = await openApp(`${folder}/personal/activity/list?scene=1-102`, { mall, as: 'newcomer' })
  mall.lose(qrCodeQueueApi.toJoinQueue)
  await tryAgain(app)
  expect(mall.callsOf(qrCodeQueueApi.toJoinQueue)).toHaveLength(1)
  await tryAgain(app)
  expect(app.has('恭喜您！')).toBe(true)
  await app.tap('知道了')
  await tryAgain(app)
  expect(mall.callsOf(qrCodeQueueApi.toJoinQueue)).toHaveLength(2)
})

it('asks before a boost goes out again whose reply got lost, and gives it up when told so', async () => {
  const mall = new Mall()
  const app = await openApp('/pages/user/index', { mall, as: 'shopper' })
  mall.loseReply(qrCodeQueueApi.toUserBoost)
  await app.open(`${folder}/index`, { qr_code_id: 101 })
  await app.tap('确定')
  await app.pullDown()
  await app.tap('确定')
  expect(app.has('再次提交')).toBe(true)
  await app.tap('先去查看')
  await app.pullDown()
  expect(app.has('是否助力该排位')).toBe(false)
  expect(mall.callsOf(qrCodeQueueApi.toUserBoost)).toHaveLength(1)
})

it('follows nobody with its question who has left the page', async () => {
  const mall = new Mall()
  const app = await openApp('/pages/user/index', { mall, as: 'shopper' })
  for (const [call, page, codeId, words] of [
    [qrCodeQueueApi.getUserInfo, 'index', 101, '是否助力该排位'],
    [qrCodeQueueApi.toJoinQueue, 'personal/activity/list', 1, '恭喜您！'],
  ] as const) {
    const answerNow = mall.hold(call)
    await app.open(`${folder}/${page}`, { qr_code_id: codeId })
    await app.back()
    answerNow()
    await app.settle()
    expect(app.has(words)).toBe(false)
  }
})

it('keeps a boost for who has to earn it first, until it is given', async () => {
  const mall = new Mall()
  const books = mall.of(addresses)
  books.save(demoPeople.newcomer.user_id, { ...books.records(demoPeople.shopper.user_id)[0], id: 0 })
  const app = await openApp(`${folder}/index?qr_code_id=102`, { mall, as: 'newcomer' })
  expect(app.text).toContain('暂无助力次数')
  await app.tap('确定')
  expect(app.route).toBe(`${folder}/goodsList`)

  await app.tap('购买')
  await app.tap('50g 罐装')
  // Below the ten goods of the list.
  await app.tap('购买', 10)
  await app.tap('提交订单')
  await payByWeChat(app, '168.00')
  await app.tap('支付成功')
  await app.back()
  await app.back()
  expect(app.text).toContain('是否助力该排位')
  await app.tap('确定')
  expect(app.text).toContain('助力成功！')
  await app.tap('知道了')
  await app.tap('个人')
  await app.tap('助力次数')
  expect(app.text).toMatch(/助力排位 第2位 助力用户 林小满\(id：101\)/)
})

it.each(['取消', '确定'])('gives a code up once its question is answered by %s', async (reply) => {
  const mall = new Mall()
  mall.refuseNext(qrCodeQueueApi.toUserBoost, '该排位已出局')
  const app = await openApp(`${folder}/index?qr_code_id=101`, { mall, as: 'shopper' })
  await app.tap(reply)
  expect(app.has('该排位已出局')).toBe(reply === '确定')
  await app.open(`${folder}/goodsList`)
  await app.back()
  expect(app.has('是否助力该排位')).toBe(false)
})

it('leaves guests in peace who don’t want to log in for a code', async () => {
  const app = await openApp(`${folder}/index?qr_code_id=102`)
  expect(app.route).toBe('/pages/public/login')
  await app.back()
  expect(app.route).toBe(`${folder}/index`)
})

it('shows no code before the mall has drawn it', async () => {
  answer(qrCodeQueueApi.getSchedulingDetail, ({ id }) => ({
    ...place,
    boost_qr_url: Number(id) === 102 ? '/static/code/queue.svg' : '',
  }))
  const app = await openApp(`${folder}/personal/activity/list`, { as: 'shopper' })
  await app.tap('助力码', 1)
  expect([app.has('助力码生成中，请稍后点击重试'), app.has('保存图片')]).toEqual([true, false])
  await app.tap('助力码')
  expect(app.has('保存图片')).toBe(true)
})

it('names the rules of an activity in its own order', () => {
  const { newcomers, boosters } = ExitRule
  expect(exitRules({ exit_select: [boosters, newcomers, 9], full_count: 8 })).toEqual([
    '助力人数满8人既可出局',
    '每进入--人出局1人',
  ])
})

const place: QrQueueSchedulingDetail = {
  id: 1,
  title: '',
  ranking: 2,
  scheduling_status: PlaceStatus.running,
  scheduling_status_text: '',
  ranking_progress: 40,
  out_progress: 70,
  assist_progress: 30,
  is_show_boost_code: true,
  goods_name: '',
  activity_time: '',
  exit_reward_type: 1,
}
const both = { is_show_ranking_progress: true, is_show_boost_progress: true }

it.each([
  ['queued', {}, ['排位进度40', '助力进度30'], '现助力值30%，助力值满100%出局'],
  ['at the head', { ranking: 1 }, ['出局进度70', '助力进度30'], '现助力值30%，助力值满100%出局'],
  ['out by ranking', { out_type: OutType.ranking }, ['排位进度40'], ''],
  [
    'out by boosts',
    { out_type: OutType.boost, full_count: 10, assist_numbers: 4 },
    ['助力进度30'],
    '累计4人助力，还差6人助力既可获得奖励',
  ],
  ['out in another way', { out_type: 2 }, [], ''],
  ['of its own mind', { is_show_ranking_progress: false, is_show_boost_code: false }, ['助力进度30'], ''],
])('a place that is %s shows its progress', (_, fields, progress, tip) => {
  const shown = { ...place, ...fields }
  expect(progressOf(shown, both).map(({ label, percent }) => label + percent)).toEqual(progress)
  expect(boostTip(shown)).toBe(tip)
})
