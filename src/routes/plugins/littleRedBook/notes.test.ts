import { expect, it, vi } from 'vitest'
import { answer } from '@mall/engine'
import { isFolded } from '@/modules/posts/videoText'
import { share } from '@/platform/share'
import { mallApi } from '@/utils/api'
import { openApp } from '@tests/kit'
import { addPicture } from '@tests/phone'
import { noteApi, noteShareApi } from './api'

vi.mock(import('@/platform/share'), () => ({ share: vi.fn(async () => true) }))

const folder = '/plugins/littleRedBook'
/** Notes of the demo mall; another video is by the same person as the first. */
const [ofTheMall, ownPictures, video, ownVideo] = [5, 6, 4, 8]

it('publishes a note about a goods, which somebody else reads, likes, answers and buys from', async () => {
  const writer = await openApp(`${folder}/index`, { as: 'promoter' })
  const { mall } = writer
  const begin = async () => {
    await writer.tap('发布')
    await writer.tap('图文')
  }
  await begin()
  await writer.type('添加标题', '一周的早餐')
  await writer.type('分享您的使用心得', '周一喝粥\n周二吃面')
  await addPicture(writer)
  await addPicture(writer)
  await writer.tap('非必填')
  await writer.tap('选择商品')
  await writer.tap('选择分类')
  await writer.tap('确认')
  await writer.tap('确认发布')
  await writer.wait(2000)
  expect(writer.text).toContain('一周的早餐')
  await begin()
  expect(writer.text).toContain('非必填')

  const reader = await openApp(`${folder}/index`, { as: 'shopper', mall })
  await reader.tap('点赞')
  await reader.tap('一周的早餐')
  expect(reader.text).toContain('1/2')
  expect(reader.text).toContain('阅读 1')
  expect(reader.has('取消点赞')).toBe(true)
  await reader.type('说点什么…', '学到了')
  await reader.tap('发送')
  expect(reader.text).toContain('学到了')
  await reader.tap('周启航')
  expect(reader.route).toBe('/plugins/public/pers-home-page/index')
  expect(reader.has('取消点赞')).toBe(true)
  await reader.back()
  await reader.tap('明前龙井 头采嫩芽')
  await reader.tap('立即购买')
  await reader.tap('50g 罐装')
  await reader.tap('立即购买')
  await reader.tap('提交订单')
  expect(mall.callsOf(mallApi.order.create)[0]?.query).toMatchObject({ data: { marketing_type: 'Xhs' } })
})

it('tells on all notes of an author that the person follows them', async () => {
  const app = await openApp(`${folder}/video/index?content_id=${video}`, { as: 'newcomer' })
  const { mall } = app
  expect(app.has('已关注')).toBe(true)
  mall.loseReply(mallApi.public.follow)
  await app.tap('已关注')
  expect(app.has('已关注')).toBe(false)
  expect(mall.callsOf(mallApi.public.follow)).toHaveLength(1)
})

it('lets authors pin, change and delete their notes, and nobody do so with the mall’s', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.open(`${folder}/detail/index`, { id: ownPictures })
  expect(app.has('关注')).toBe(false)
  await app.tap('更多')
  await app.tap('置顶')
  await app.tap('更多')
  await app.tap('取消置顶')
  await app.tap('更多')
  await app.tap('编辑')
  await app.type('添加标题', '水果摆盘')
  await app.tap('确认发布')
  await app.wait(2000)
  expect(app.route).toBe(`${folder}/detail/index`)
  expect(app.text).toContain('水果摆盘')
  expect(app.mall.callsOf(noteApi.save)[0]?.query).toMatchObject({
    id: ownPictures,
    pic_url: [expect.any(String)],
  })
  await app.tap('更多')
  await app.tap('删除')
  await app.tap('确定')
  expect(app.route).toBe(`${folder}/index`)
  expect(app.text).not.toContain('水果摆盘')

  await app.open(`${folder}/detail/index`, { id: ofTheMall })
  expect(['关注', '更多'].filter((words) => app.has(words))).toEqual([])
  await app.tap('青禾生活馆')
  expect(app.route).toBe(`${folder}/detail/index`)
})

it('sends the video on screen to a chat as often as somebody wants', async () => {
  const app = await openApp(`${folder}/video/index?content_id=${ownVideo}`, { as: 'shopper' })
  const feed = document.querySelector('.feed')
  if (feed) feed.scrollTop = 1
  feed?.dispatchEvent(new Event('scroll'))
  await app.settle()
  for (const _ of [1, 2]) {
    await app.tap('分享', 1)
    await app.tap('发给微信好友')
  }
  const path = `/mch/grass/grassEidt/index?content_id=${video}&share_user_id=101`
  expect(vi.mocked(share).mock.calls.map(([{ miniProgram }]) => miniProgram?.path)).toEqual([path, path])
  expect(app.mall.callsOf(noteShareApi.home_share).map(({ query }) => query)).toEqual([
    { content_id: video },
    { content_id: video },
  ])
  expect(app.mall.callsOf(noteApi.handle).filter(({ query }) => query.type === 'shares')).toHaveLength(2)
})

it.each([[null], [[]]])('shows no goods below a video that is about none, as %j', async (goods_list) => {
  const note = { id: video, title: '茶席', main_text: '一壶茶', source: {}, goods_list }
  answer(noteApi.getVideoList, () => ({ list: [note] }) as never)
  const app = await openApp(`${folder}/video/index?content_id=${video}`, { as: 'shopper' })
  expect([app.has('一壶茶'), app.text.includes('--')]).toEqual([true, false])
})

it.each([
  ['no text', '', false],
  ['38 characters', '茶'.repeat(38), false],
  ['39 characters', '茶'.repeat(39), true],
  ['two lines of 19', `${'茶'.repeat(19)}\n${'茶'.repeat(19)}`, false],
  ['a line of 20', `${'茶'.repeat(20)}\n茶`, true],
  ['three short lines', '茶\n茶\n茶', true],
])('below a video %s can be unfolded or not', (_, text, folded) => {
  expect(isFolded(text)).toBe(folded)
})

it('opens the pictures of a note whose missing film the mall writes as an empty list', async () => {
  const note = {
    id: ownPictures,
    user_id: 0,
    title: '早餐桌',
    cover_pic: '/static/banner/tea.svg',
    source: [],
  }
  answer(noteApi.list, () => ({ list: [note], page_count: 1 }) as never)
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.tap('早餐桌')
  expect(app.route).toBe(`${folder}/detail/index`)
})
