/*
 * Runs the short video pages against a simulated mall and checks both what the person sees and
 * which calls reached the server. `playTo` and `swipeTo` stand in for playback and scrolling by
 * firing the DOM events by hand, then wait for the app to settle, so that an expectation reads the
 * finished state.
 */
import { expect, it } from 'vitest'
import { openApp, type OpenApp } from '@tests/kit'
import { posts } from '@mall/stock/people/posts'
import { watchTaskApi } from '@/utils/api/watchTasks'
import { shortVideoApi } from './api'

const folder = '/plugins/short_video'

/**
 * Looks the video up anew for each second, since settling may have redrawn the page in between. A
 * page without a video fails at once instead of passing with nothing played.
 */
async function playTo(app: OpenApp, ...seconds: number[]) {
  for (const second of seconds) {
    const video = document.querySelector('video')
    if (!video) throw new Error('no video plays')
    video.currentTime = second
    video.dispatchEvent(new Event('timeupdate'))
    await app.settle()
  }
}
/**
 * `place` goes straight into `scrollTop`; the tests use 1 to reach the second video.
 */
async function swipeTo(app: OpenApp, place: number) {
  const feed = document.querySelector('.feed')
  if (feed) feed.scrollTop = place
  feed?.dispatchEvent(new Event('scroll'))
  await app.settle()
}
const reports = ({ mall }: OpenApp) => mall.callsOf(watchTaskApi.setTransferGrain).map(({ query }) => query)

it('reports each second that counts once, and none that was jumped over', async () => {
  const app = await openApp(`${folder}/index?pid=77`, { as: 'shopper' })
  // 5.1 counts as second 5 and 15.2 as second 15. The later 5.6, 5.3 and 15 repeat those and must
  // add nothing, and 0.2, 3, 11 and 20 must not be reported either.
  await playTo(app, 0.2, 5.1, 5.6, 3, 5.3, 11, 15.2, 20, 15)
  expect(reports(app)).toEqual(
    [5, 15].map((read_second) => ({ video_id: 1, read_second, share_user_id: 77 })),
  )
  await app.tap('看视频得奖励')
  expect(app.text).toContain('观看短视频(2/3) 奖励佣金 0.50 未完成')
})

// The reward shows up on the dividend page only if both videos were played to second 15, hence the
// swipe between the two.
it('pays for the last video that a task asks for', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await playTo(app, 15)
  await swipeTo(app, 1)
  await playTo(app, 15)
  await app.open(`${folder}/dividend/index?tabIndex=1`)
  expect(app.text).toContain('观看奖励 0.50元')
  expect(app.text).toMatch(/观看短视频 奖励时间：[\d\-: ]+ 0\.50元/)
})

it('offers nothing for a video without a task', async () => {
  const app = await openApp(`${folder}/index?id=6`, { as: 'shopper' })
  await playTo(app, 6, 15)
  expect(app.has('看视频得奖励')).toBe(false)
  expect(reports(app)).toEqual([])
})

it('lets guests read the comments, and asks who publishes to log in', async () => {
  const app = await openApp(`${folder}/index`)
  await app.tap('写评论')
  expect(app.text).toContain('照着做了')
  await app.browserBack()
  await app.tap('发布视频')
  expect(app.route).toBe('/pages/public/login')
})

it('offers publishers goods with what they earn, and publishes nothing without a video', async () => {
  const app = await openApp(`${folder}/release/index`, { as: 'shopper' })
  await app.tap('非必填')
  expect(app.route).toBe(`${folder}/choose-goods/index`)
  expect(app.text).toContain('赚 ¥8.40')
  await app.tap('选择商品')
  expect([app.route, app.text.includes('明前龙井')]).toEqual([`${folder}/release/index`, true])
  await app.type('说说这个视频', '泡一壶新茶')
  await app.tap('确认发布')
  expect(app.text).toContain('请上传视频')
  // The message alone wouldn't prove that the form stopped before the request.
  expect(app.mall.callsOf(shortVideoApi.save)).toHaveLength(0)
})

// The author's page is opened first and returned to with `back`, so 530 must have become 531
// through a like given on another page.
it('likes a video here and on its author’s page at once', async () => {
  const app = await openApp('/plugins/public/pers-home-page/index?type=short_video&userId=77', {
    as: 'shopper',
  })
  expect(app.text).toContain('530')
  await app.open(`${folder}/index`)
  await app.tap('点赞')
  await app.back()
  expect(app.text).toContain('531')
  expect(app.mall.callsOf(shortVideoApi.like)).toHaveLength(1)
})

// A video published meanwhile shifts the places in the list. The refused like is followed by a
// second request for the list, after which the video on screen must still match the one shown
// before.
it('plays on what somebody watches when a newer video comes before it', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await swipeTo(app, 1)
  const shown = document.querySelector('video')
  const book = app.mall.of(posts)
  book.publish('short_video', 77, book.find('short_video', 1))
  app.mall.refuseNext(shortVideoApi.like, '操作太频繁')
  await app.tap('点赞', 1)
  expect([app.mall.callsOf(shortVideoApi.list).length, document.querySelector('video')]).toEqual([2, shown])
})
