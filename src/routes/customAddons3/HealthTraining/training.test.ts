import { expect, it, vi } from 'vitest'
import { pageStack } from '@/platform/pages'
import { choosePictures } from '@/platform/pictures'
import { answer, refuse } from '@mall/engine'
import { openApp } from '@tests/kit'
import { trainingApi } from './api'
import { guidedEntries } from './training'

vi.mock(import('@/platform/pictures'), async (original) => ({
  ...(await original()),
  choosePictures: vi.fn(),
}))

const folder = '/customAddons3/HealthTraining'

const picture = { path: 'data:image/png;base64,AAAA', name: 'me.png', size: 3, type: 'image/png' }

async function openLog(page: 'lungTrain' | 'breathTrain') {
  const app = await openApp(`${folder}/${page}`, { as: 'shopper' })
  await app.tap('关闭')
  await app.wait(500)
  const call = page === 'lungTrain' ? trainingApi.lungLog : trainingApi.breathLog
  const asked = () =>
    app.mall
      .callsOf(call)
      .map(({ query: { type, start_time, end_time } }) => [type, start_time, end_time].join(' ').trim())
  return { app, asked }
}

it('leads a newcomer by their profile to a trainer, whose reading is the last of the log', async () => {
  const app = await openApp(`${folder}/connectDevice`, { as: 'newcomer' })
  expect(app.route).toBe(`${folder}/profileInfo`)
  await app.type('昵称', '阿树')
  await app.tap('男')
  await app.tap('请选择生日')
  await app.tap('确认')
  expect(app.find('请输入身高')).toHaveProperty('value', '')
  await app.type('身高', '1a7b5')
  await app.type('体重', '2555')
  await app.tap('完成')
  expect(app.mall.callsOf(trainingApi.saveProfile)).toEqual([])
  vi.mocked(choosePictures).mockResolvedValue([picture])
  await app.tap('更换头像')
  await app.tap('完成')
  expect(app.has('体重应在30到200公斤之间')).toBe(true)
  await app.type('体重', '62')
  await app.doubleTap('完成')
  await app.wait(1000)
  expect(app.mall.callsOf(trainingApi.saveProfile).map(({ query }) => query)).toMatchObject([
    { nickname: '阿树', sex: '1', age: '42', height: '175', weight: '62' },
  ])
  expect(pageStack().open.map(({ address }) => address.route)).toEqual([`${folder}/connectDevice`])

  await app.tap('连接蓝牙设备')
  await app.wait(2000)
  await app.tap('呼吸训练仪 A1')
  await app.wait(3000)
  await app.tap('肺活训练')
  await app.tap('关闭')
  await app.wait(500)
  expect(app.has('暂无数据')).toBe(true)
  const blow = async () => {
    await app.tap('演示设备')
    await app.tap('肺活量吹气')
    await app.wait(1000)
  }
  await blow()
  expect(app.text).toContain('3200')
  await blow()
  // Each time once, though the trainer tells more than that.
  expect(app.mall.callsOf(trainingApi.createLung).map(({ query }) => query.lung_number)).toEqual([3200, 3200])
})

it.each([
  ['lungTrain', '2'],
  ['breathTrain', ''],
] as const)('%s: shows chosen days as days, and asks once for several taps', async (page, type) => {
  const { app, asked } = await openLog(page)
  await app.tap('日')
  await app.tap('月')
  await app.tap('周')
  await app.wait(1000)
  await app.tap('今天')
  await app.tap('最近7天')
  await app.wait(1000)
  // Days of the calendar are asked for at once.
  await app.tap('2026-12-26 至 2027-01-01')
  await app.tap('5')
  await app.tap('19')
  await app.tap('确定')
  await app.wait(0)
  await app.tap('清除')
  await app.wait(1000)
  expect(asked()).toEqual(['1', '3', '2 2026-12-26 2027-01-01', '2 2026-12-05 2026-12-19', type])
})

it('guides through a training until the person wants that no more', async () => {
  const app = await openApp(`${folder}/lungTrain`, { as: 'shopper' })
  await app.tap('下次不再提示')
  await app.tap('关闭')
  expect(guidedEntries.lung.get()).toBe(false)
  await app.open(`${folder}/lungTrain`)
  await app.tap('下次不再提示')
  await app.tap('观看指导视频')
  await app.wait(500)
  await app.tap('播放')
  expect(document.querySelectorAll('video')).toHaveLength(1)
  await app.open(`${folder}/lungTrain`)
  expect(app.has('下次不再提示')).toBe(false)
  await app.open(`${folder}/breathTrain`)
  await app.tap('关闭')
  await app.wait(500)
  await app.tap('指导视频')
  expect(app.text).toContain('暂无视频')
})

it('plays one exercise at a time, and counts only what the mall has counted', async () => {
  const app = await openApp(`${folder}/dailyExercise`, { as: 'shopper' })
  const playing = () =>
    [...document.querySelectorAll('video')].map(
      (video) => video.closest('article')?.querySelector('h3')?.textContent,
    )
  await app.tap('播放', 0)
  expect([playing(), app.has('播放量：1')]).toEqual([['腹式呼吸入门'], true])
  await app.tap('播放', 0)
  expect(playing()).toEqual(['缩唇呼吸'])
  await app.tap('点赞', 0)
  expect(app.text).toContain('操作成功')
  expect(app.has('取消点赞')).toBe(true)
  // Another call would take back what has arrived without a reply.
  app.mall.loseReply(trainingApi.likeVideo)
  await app.tap('取消点赞')
  expect(app.has('取消点赞')).toBe(false)
  await app.tap('点赞', 0)
  expect(app.mall.callsOf(trainingApi.likeVideo)).toHaveLength(3)
  answer(trainingApi.likeVideo, () => refuse('太频繁了'))
  await app.tap('取消点赞')
  expect(app.has('取消点赞')).toBe(true)
  await app.type('请输入视频标题', '太极')
  await app.tap('搜索')
  expect([...document.querySelectorAll('h3')].map((title) => title.textContent)).toEqual(['太极云手'])
})

it('shows a changed profile on the way back from it', async () => {
  const app = await openApp(`${folder}/profile`, { as: 'shopper' })
  const face = () => document.querySelector('.avatar')?.getAttribute('src')
  const former = face()
  await app.tap('个人信息')
  vi.mocked(choosePictures).mockResolvedValue([picture])
  await app.tap('更换头像')
  await vi.waitFor(() => app.tap('完成'))
  await app.wait(1000)
  expect(app.route).toBe(`${folder}/profile`)
  expect(face()).not.toBe(former)
})
