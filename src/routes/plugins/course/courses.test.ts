import { expect, it } from 'vitest'
import { answer, refuse } from '@mall/engine'
import { bills } from '@mall/stock/money/bills'
import { wallet } from '@mall/stock/money/wallet'
import { demoPeople } from '@mall/stock/people/people'
import { logIn, payFromBalance } from '@tests/accountSteps'
import { openApp, type OpenApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { cashierApi } from '@/modules/cashier/cashierApi'
import { courseApi, type ChapterRecord } from './api'
import { allChapters, rewardOf } from './chapters'
import { markOffset } from './markOffset'
import { countWatching, nothingWatched } from './watching'

const folder = '/plugins/course'
const { user_id } = demoPeople.shopper

/** What is due along the way, with its mark. */
function duesOf(positions: readonly number[], isCounted = true) {
  let count = nothingWatched
  return positions.flatMap((position) => {
    const next = countWatching(count, position, isCounted)
    const { due } = next
    // As the page does once a log is sent.
    count = due ? { ...next.count, actualWatchTime: 0 } : next.count
    return due === undefined ? [] : [[Math.floor(position), due]]
  })
}
/** Four times a second, never at a whole one. */
const playing = (from: number, to: number) =>
  Array.from({ length: (to - from) * 4 + 1 }, (_, index) => from + 0.1 + index * 0.25)

it.each([
  [
    'from the beginning',
    playing(0, 15),
    [
      [5, 5],
      [10, 5],
      [15, 5],
    ],
  ],
  [
    'over a jump',
    [...playing(0, 12), ...playing(40, 45)],
    [
      [5, 5],
      [10, 5],
      [40, 2],
      [45, 5],
    ],
  ],
  [
    'back to a mark',
    [...playing(0, 10), ...playing(4, 5)],
    [
      [5, 5],
      [10, 5],
      [5, 1],
    ],
  ],
  ['past a mark that no position meets', [...playing(0, 4), 5.4, ...playing(6, 10)], [[10, 10]]],
  ['to exactly a mark', [18.5, 19.5, 20, 20.4, 21.4], []],
  ['for less than half a second', [4.9, 5.1], [[5, 0]]],
])('logs what is really watched %s', (_, positions, dues) => {
  expect(duesOf(positions)).toEqual(dues)
  expect(duesOf(positions, false)).toEqual([])
})

const chapter = (more: Partial<ChapterRecord>): ChapterRecord => ({ id: 1, name: '一', can_see: 1, ...more })

it.each([
  [{ watch_reward: 1, extra: { score: 10, watch_time: '3725' } }, 0, '再观看1小时2分5秒即可领取10积分'],
  [{ watch_reward: 1, extra: { score: 10, watch_time: 60 } }, 60, '已领取10积分'],
  [{ watch_reward: 1, extra: { score: 10 } }, 0, '已领取10积分'],
  [{ watch_reward: 1, extra: { score_diy_name: '茶豆', watch_time: 9 } }, 0, '再观看9秒即可领取茶豆'],
  [{ watch_reward: 1, extra: '{"score":10}' }, 0, undefined],
  [{ watch_reward: 0, extra: { score: 10 } }, 0, undefined],
])('tells of the reward of %j after %i seconds', (more, watched, text) => {
  expect(rewardOf(chapter(more), watched)?.text).toBe(text)
})

it('begins with what lies deepest in the first directory that has anything', () => {
  const one = (id: number) => [chapter({ id })]
  const directories = [
    { id: 1, sub_dir: [{ id: 11 }, { id: 12, chapter_list: one(3) }], chapter_list: one(2) },
    { id: 0, chapter_list: one(1) },
  ]
  expect(allChapters(directories).map(({ id }) => id)).toEqual([3, 2, 1])
})

it.each([
  [2, [0, 30]],
  [3, [0, 20, 30]],
])('moves the mark below %i pages of categories', (pages, offsets) => {
  expect(offsets.map((_, page) => markOffset(page, pages))).toEqual(offsets)
})

const player = () => document.querySelector<HTMLVideoElement>('video')
async function watch(app: OpenApp, from: number, to: number) {
  for (const position of playing(from, to)) {
    const film = player()
    if (!film) break
    Object.defineProperty(film, 'currentTime', { value: position, configurable: true, writable: true })
    film.dispatchEvent(new Event('timeupdate'))
  }
  await app.settle()
}
const logs = ({ mall }: OpenApp) => mall.callsOf(courseApi.addWatchLog).map(({ query }) => query.duration)

it.each(['订单已关闭', '订单不存在'])(
  'sells a course also to who reads "%s" of the order before',
  async (words) => {
    const app = await openApp(`${folder}/details?courseId=1`, { as: 'shopper' })
    await app.tap('立即购买 ￥39.00')
    await app.tap('去支付')
    await app.tap('关闭')
    for (const call of [cashierApi.pay, courseApi.orderSuccess]) answer(call, () => refuse(words))
    await app.tap('去支付')
    await payFromBalance(app)
    expect(app.text).toContain(words)
    if (app.has('收银台')) await app.tap('关闭')
    await app.tap('去支付')
    expect(app.mall.callsOf(courseApi.doSubmitOrder)).toHaveLength(2)
  },
)

it('orders no course for another price than the one that is shown', async () => {
  const app = await openApp(`${folder}/payment/payment?courseId=1`, { as: 'shopper' })
  const { list } = await courseApi.toSubmitOrder({ list: [{ id: 1, num: 1 }] })
  answer(courseApi.toSubmitOrder, () => ({ list, total_price: '59.00' }))
  await app.tap('去支付')
  expect([app.has('价格已更新，请确认后再提交'), app.has('收银台')]).toEqual([true, false])
  await app.tap('去支付')
  expect(app.has('确认支付 ￥59.00')).toBe(true)
})

it('sells a course once, though its cashier was closed, and lets it be watched for points', async () => {
  const app = await openApp(`${folder}/index`)
  await app.tap('在家泡好一壶茶')
  await app.tap('立即购买 ￥39.00')
  await logIn(app, demoPeople.shopper.mobile)
  expect(app.route).toBe(`${folder}/details`)
  await app.tap('立即购买 ￥39.00')
  await app.type('备注信息(选填)', '晚上看')
  await app.doubleTap('去支付')
  await app.tap('关闭')
  await app.tap('去支付')
  await payFromBalance(app)
  expect(app.mall.callsOf(courseApi.doSubmitOrder).map(({ query }) => query.remark)).toEqual(['晚上看'])
  expect([app.route, app.has('支付成功')]).toEqual([`${folder}/payment/paymentSuccess`, true])

  await app.tap('前往观看课程')
  expect([app.route, app.query]).toEqual([`${folder}/details`, { courseId: '1' }])
  await app.tap('目录')
  expect(app.has('试看')).toBe(false)
  await app.tap('水温：看气泡就知道')
  expect(player()).not.toBeNull()
  await watch(app, 0, 11)
  expect(logs(app)).toEqual([5, 5])
  expect(app.has('再观看5秒即可领取20茶豆')).toBe(true)

  const points = app.mall.of(wallet).holds(user_id, 'score')
  await watch(app, 11, 15)
  expect(app.has('恭喜获得20茶豆')).toBe(true)
  expect(app.mall.of(wallet).holds(user_id, 'score')).toBe(points + 20)
  await app.tap('确定')

  await app.open(`${folder}/order/myCourse`)
  expect(app.text.split('在家泡好一壶茶')).toHaveLength(2)
})

it.each(['refused', 'lost'] as const)('takes back the seconds of a log that was %s', async (fate) => {
  const app = await openApp(`${folder}/details?courseId=2`, { as: 'shopper' })
  await app.tap('目录')
  if (fate === 'lost') app.mall.lose(courseApi.addWatchLog)
  else app.mall.refuseNext(courseApi.addWatchLog, '课程已下架')
  await watch(app, 0, 5)
  expect(app.has('再观看10秒即可领取5积分')).toBe(true)
  await watch(app, 5, 10)
  expect(app.has('再观看5秒即可领取5积分')).toBe(true)
})

it('ends a trial when its seconds are over, logs none of them, and saves nothing of it', async () => {
  const app = await openApp(`${folder}/details?courseId=1`, { as: 'shopper' })
  await app.tap('下载')
  expect([app.has('请购买后再下载'), phone.saved]).toEqual([true, []])
  await watch(app, 0, 16)
  expect([player(), logs(app)]).toEqual([null, []])
  expect(app.has('试看已结束，购买后即可观看')).toBe(true)
  await app.tap('下载')
  expect(phone.saved).toEqual([])
  await app.tap('播放')
  expect(player()).not.toBeNull()
})

it('goes on with a trial after a refused tap', async () => {
  const app = await openApp(`${folder}/details?courseId=1`, { as: 'shopper' })
  app.mall.refuseNext(courseApi.thumbs, '操作太频繁')
  await app.tap('点赞 107')
  expect([app.mall.callsOf(courseApi.detail), app.mall.callsOf(courseApi.play)]).toMatchObject([
    { length: 2 },
    { length: 1 },
  ])
})

it('opens a course for who has shared it, and plays the chapter that was closed', async () => {
  const app = await openApp(`${folder}/details?courseId=4`, { as: 'shopper' })
  expect([player(), app.has('分享课程后即可观看')]).toEqual([null, true])
  await app.tap('分享后观看')
  await app.tap('复制链接')
  expect(phone.clipboard).toContain(`${folder}/details?`)
  expect(player()).not.toBeNull()
  expect(app.has('评价课程')).toBe(true)
})

it('stays as it is where the mall says nothing of the sharing', async () => {
  answer(courseApi.courseRelay, () => null)
  const app = await openApp(`${folder}/details?courseId=4`, { as: 'shopper' })
  await app.tap('分享后观看')
  await app.tap('复制链接')
  expect([app.text.includes('出了点问题'), app.has('分享课程后即可观看')]).toEqual([false, true])
})

it('opens on the catalogue where the mall wants it, with nothing to play or to save', async () => {
  const app = await openApp(`${folder}/details?courseId=5`, { as: 'shopper' })
  expect([player(), app.has('请从目录中选择章节'), app.has('一只滤杯的三个要点')]).toEqual([null, true, true])
  await app.tap('下载')
  expect(app.has('暂无章节可以下载')).toBe(true)
})

it.each([[null], [[]]])('plays nothing of a course that has no chapter yet, as %j', async (chapter_list) => {
  const course = { id: 1, logo: '', course_name: '手冲咖啡' }
  answer(courseApi.detail, () => ({ course, is_bought: 1, chapter_list }) as never)
  answer(courseApi.chapters, () => [])
  const app = await openApp(`${folder}/details?courseId=1`, { as: 'shopper' })
  expect([app.has('手冲咖啡'), app.mall.callsOf(courseApi.play)]).toEqual([true, []])
})

it('asks no price for a course that is one’s own', async () => {
  const course = { id: 1, logo: '', course_name: '手冲咖啡', sell_type: 1, price: '39.00' }
  answer(courseApi.detail, () => ({ course, is_bought: 1 }))
  const app = await openApp(`${folder}/details?courseId=1`, { as: 'shopper' })
  expect([app.has('已购'), app.text.includes('39')]).toEqual([true, false])
})

it('saves no course that the mall keeps, but others', async () => {
  answer(courseApi.play, () => ({ video_url: 'data:video/webm,film' }))
  const app = await openApp(`${folder}/details?courseId=8`, { as: 'shopper' })
  await app.tap('下载')
  expect(app.has('该视频/音频暂不支持下载')).toBe(true)
  await app.tap('确定')
  await app.open(`${folder}/details?courseId=2`)
  await app.tap('下载')
  expect(phone.saved).toHaveLength(1)
  expect(app.mall.callsOf(courseApi.addDownloadLog)).toHaveLength(1)
})

it('says so when the film of a course can’t be fetched', async () => {
  answer(courseApi.play, () => ({ video_url: 'nowhere://film' }))
  const app = await openApp(`${folder}/details?courseId=2`, { as: 'shopper' })
  await app.tap('下载')
  expect([app.has('保存失败，请稍后重试'), app.has('下载中...')]).toEqual([true, false])
  expect(app.mall.callsOf(courseApi.addDownloadLog)).toEqual([])
})

it('tells when no payment has come, and leads back to where it can be paid', async () => {
  const app = await openApp(`${folder}/payment/payment?courseId=1`, { as: 'shopper' })
  const { orderno, transaction } = await courseApi.doSubmitOrder({ list: [{ id: 1, num: 1 }], remark: '' })
  await app.open(`${folder}/payment/paymentSuccess`, { courseId: 1, orderNo: orderno })
  expect(app.has('前往观看课程')).toBe(false)
  await app.tap('返回')
  expect(app.route).toBe(`${folder}/payment/payment`)

  const bill = app.mall.of(bills).find(transaction.trade_no)
  app.mall.of(bills).settle(bill)
  await app.tap('去支付')
  expect(app.has('您已购买该课程')).toBe(true)
})

it('lets go of a course that has lapsed, and of no other', async () => {
  const app = await openApp(`${folder}/order/myCourse`, { as: 'shopper' })
  expect(app.text.match(/删除课程/g)).toHaveLength(1)
  await app.tap('删除课程')
  await app.tap('确定')
  expect([app.has('立春养生七日谈'), app.has('面团的脾气')]).toEqual([false, true])
  await app.tap('查看详情', 1)
  expect(app.text).toMatch(/购买方式: 商品赠送 .*数量：1 ¥168.00/)
})

it('keeps the courses of one category apart from those of the next', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  const late = app.mall.hold(courseApi.allCourseInCategory)
  await app.tap('厨房')
  await app.tap('收纳整理')
  late()
  await app.settle()
  expect([app.has('小户型收纳改造'), app.has('面团的脾气')]).toEqual([true, false])
  const calls = app.mall.callsOf(courseApi.allCourseInCategory).length
  await app.pullDown()
  expect(app.mall.callsOf(courseApi.allCourseInCategory)).toHaveLength(calls + 1)
  await app.tap('推荐')
  expect(app.has('活动专场')).toBe(true)
})
