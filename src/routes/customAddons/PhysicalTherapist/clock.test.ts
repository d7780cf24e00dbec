import { expect, it } from 'vitest'
import { Mall } from '@mall/index'
import { openApp } from '@tests/kit'
import { therapistApi } from './api'

const route = '/customAddons/PhysicalTherapist/index'

it('offers guests the login, and claims nothing of them', async () => {
  const app = await openApp(route)
  expect([app.has('下班打卡'), app.has('去登录')]).toEqual([false, true])
  await app.open('/customAddons/ScoreGame/pointsWinProfits')
  expect([app.text.includes('昨日收益0'), app.has('去登录')]).toEqual([false, true])
})

it('clocks nobody in or out before the mall has told whether they are on duty', async () => {
  const mall = new Mall()
  mall.lose(therapistApi.info)
  const lost = await openApp(route, { as: 'promoter', mall })
  expect([lost.has('下班打卡'), lost.has('上班中')]).toEqual([false, false])
  const answerAll = mall.hold(therapistApi.info)
  await lost.tap('重新加载')
  answerAll()
  await lost.settle()
  expect(lost.has('下班打卡')).toBe(true)
})
