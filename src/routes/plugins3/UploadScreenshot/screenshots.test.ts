import { expect, it } from 'vitest'
import { Mall } from '@mall/index'
import { mallConfig } from '@mall/stock/config'
import { openApp } from '@tests/kit'
import { addPicture } from '@tests/phone'
import { uploadScreenshotApi } from './api'
import { rulesOf } from './reviewStates'

const home = '/plugins3/UploadScreenshot/index'

it.each([
  [0, '待审核', '申请时间:', true, false],
  [1, '已通过', '审核时间:', false, false],
  [-1, '已拒绝', '审核时间:', false, true],
  [-2, '已撤销', '审核时间:', false, true],
])('an application in state %i is "%s"', (is_pass, stateText, timeLabel, canRevoke, canResubmit) => {
  expect(rulesOf({ is_pass })).toMatchObject({ stateText, timeLabel, canRevoke, canResubmit })
})

it('hands in screenshots once, and lists them as waiting until they are revoked', async () => {
  const app = await openApp(home, { as: 'shopper' })
  await app.tap('查看我的申请')
  await app.tap('上传截图')
  await app.tap('提交')
  expect(app.text).toContain('请上传分享截图')
  await addPicture(app, 'shared.png')
  await app.type('请填写补充说明（选填）', '分享到了读书群')
  await app.doubleTap('提交')
  expect(app.mall.callsOf(uploadScreenshotApi.submit)).toHaveLength(1)
  await app.wait(1000)
  expect(app.text).toMatch(/分享到了读书群 审核状态: 待审核/)
  await app.tap('撤销')
  await app.tap('确定')
  expect(app.text).toMatch(/分享到了读书群 审核状态: 已撤销/)
})

it('hands in no screenshots twice when the reply got lost', async () => {
  const app = await openApp('/plugins3/UploadScreenshot/details', { as: 'shopper' })
  await app.tap('上传截图')
  await addPicture(app, 'shared.png')
  app.mall.loseReply(uploadScreenshotApi.submit)
  app.mall.lose(uploadScreenshotApi.applications)
  await app.tap('提交')
  expect(app.route).toBe('/plugins3/UploadScreenshot/upload')
  await app.tap('提交')
  await app.wait(1000)
  expect(app.mall.callsOf(uploadScreenshotApi.submit)).toHaveLength(1)
  expect(app.route).toBe('/plugins3/UploadScreenshot/details')
})

it('sends a refused application again with its number', async () => {
  const app = await openApp('/plugins3/UploadScreenshot/details', { as: 'shopper' })
  await app.tap('已拒绝')
  expect(app.text).toContain('截图看不清分享时间')
  await app.tap('重新提交')
  await app.tap('提交')
  expect(app.mall.callsOf(uploadScreenshotApi.submit)[0]?.query).toMatchObject({
    id: 3,
    remark: '分享给了同事',
  })
})

it('offers to share where the mall has a library of what to share', async () => {
  const mall = new Mall()
  const app = await openApp(home, { as: 'shopper', mall })
  await app.tap('去分享')
  expect(app.text).toContain('发圈素材')
  mall.of(mallConfig).addons = []
  expect((await openApp(home, { as: 'shopper', mall })).text).not.toContain('去分享')
})
