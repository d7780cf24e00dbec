import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { advertisingFeeApi } from './api'

const folder = '/customAddons3/AdvertisingFee'

it.each([
  [0, false],
  [undefined, true],
])('with %j uploads left for today a new one is offered: %j', async (can_upload_times, isOffered) => {
  answer(advertisingFeeApi.getUserData, () => ({ info: { can_upload_times } }))
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.tap('上传广告')
  expect(app.route === `${folder}/upload`).toBe(isOffered)
})

it('sends a refused advertisement again under its number, once, and lists it as under review', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.tap('未通过')
  expect(app.mall.callsOf(advertisingFeeApi.getFriendList).map(({ query }) => query.type)).toEqual([
    undefined,
    '2',
  ])
  await app.tap('重新提交')
  expect(app.text).toContain('拒绝理由：文案含有绝对化用语，请修改')
  await app.type('上传广告文案', '')
  await app.tap('重新提交')
  expect(app.text).toContain('广告文案不能为空')
  await app.type('上传广告文案', ' ')
  await app.doubleTap('重新提交')
  expect(app.mall.callsOf(advertisingFeeApi.submitApplication)).toMatchObject([
    { query: { content: ' ', log_id: 3, pic_url: [expect.any(String), expect.any(String)] } },
  ])
  expect(app.route).toBe(`${folder}/index`)
  await app.tap('审核中')
  expect(app.text).toMatch(/次数id: 3 审核中/)
})

it('lists as sent what was answered after the person had gone back', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.tap('重新提交')
  const release = app.mall.hold(advertisingFeeApi.submitApplication)
  await app.tap('重新提交')
  await app.back()
  expect(app.text).toContain('次数id: 3 未通过')
  release()
  await app.settle()
  expect(app.text).toContain('次数id: 3 审核中')
})

it('keeps what was typed when no reply comes, and says that it may have arrived', async () => {
  const app = await openApp(`${folder}/upload?log_id=3&status=2`, { as: 'shopper' })
  app.mall.loseReply(advertisingFeeApi.submitApplication)
  await app.type('上传广告文案', '手工陶杯')
  await app.tap('重新提交')
  expect(app.text).toContain('可能已经成功，请先查看结果')
  expect(app.text).toContain('手工陶杯')
})

it('only shows an advertisement that is under review', async () => {
  const app = await openApp(`${folder}/upload?log_id=1&status=0`, { as: 'shopper' })
  expect(app.text).toContain('新茶上市，买二送一')
  expect([app.has('提交'), app.has('重新提交'), app.has('选择图片'), app.has('删除图片')]).not.toContain(true)
})
