import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { addPicture, chooseFiles } from '@tests/phone'
import { ownVideosApi, storeVideoApi } from './api'

const folder = '/plugins2/Store/shopManage'

it('takes out the one video that the mall has deleted', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.tap('视频管理')
  app.mall.refuseNext(ownVideosApi.delVideo, '视频正在审核')
  await app.tap('删除', 1)
  await app.tap('确定')
  expect([app.has('视频正在审核'), app.has('一杯茶的十二道工序')]).toEqual([true, true])
  await app.tap('删除', 1)
  await app.tap('确定')
  expect([app.has('删除视频成功'), app.has('一杯茶的十二道工序')]).toEqual([true, false])
  expect([app.has('店里的一天'), app.has('新到的紫砂壶')]).toEqual([true, true])
  expect(app.mall.callsOf(ownVideosApi.videoList)).toHaveLength(2)
})

it('shows a video as soon as it is published, though the reply got lost', async () => {
  const app = await openApp(`${folder}/videoManage`, { as: 'shopper' })
  await app.tap('上传视频')
  await app.tap('确认发布')
  expect(app.text).toContain('请先上传视频')
  await app.tap('上传视频')
  chooseFiles(new File(['film'], 'film.mp4', { type: 'video/mp4' }))
  await app.wait(3000)
  await addPicture(app, 'cover.png')
  await app.type('视频标题', '开业第一天')
  app.mall.loseReply(storeVideoApi.addVideo)
  await app.doubleTap('确认发布')
  await app.wait(1000)
  expect(app.mall.callsOf(storeVideoApi.addVideo)).toHaveLength(1)
  expect(app.route).toBe(`${folder}/videoManage`)
  await app.tap('开业第一天')
  expect([app.route, document.querySelector('.player video')?.getAttribute('src')]).toEqual([
    `${folder}/videoplay`,
    expect.stringContaining('/static/upload/'),
  ])
})
