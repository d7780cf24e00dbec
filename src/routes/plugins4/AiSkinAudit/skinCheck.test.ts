/*
 * Follows a face check from the picture to its report and into the log, then opens a report from
 * the log.
 */
import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { addPicture } from '@tests/phone'
import { skinApi } from './api'

const folder = '/plugins4/AiSkinAudit'

it('checks a picture of the face, and keeps the report', async () => {
  const app = await openApp(`${folder}/face/index`, { as: 'newcomer' })
  await addPicture(app, 'face.jpg', '从相册选择')
  expect(app.route).toBe(`${folder}/skinface/index`)
  // The score is read off the page, to be found again after the reload and in the log.
  const [score = ''] = /\d+分/.exec(app.text) ?? []
  // The check has handed its result over, so the report is shown without a request.
  expect(app.mall.callsOf(skinApi.report)).toHaveLength(0)
  await app.reload()
  expect(app.text).toContain(score)
  await app.open(`${folder}/skin_log/list`)
  expect(app.text).toMatch(new RegExp(`测评报告.*${score}.*查看详情`))
})

it('shows a score of nothing, and opens its report', async () => {
  const app = await openApp(`${folder}/skin_log/list`, { as: 'shopper' })
  // A score of 0 has to be drawn, not dropped as if it were missing.
  expect(app.has('0分')).toBe(true)
  await app.tap('查看详情', 1)
  expect([app.route, app.has('0分')]).toEqual([`${folder}/skinface/index`, true])
})
