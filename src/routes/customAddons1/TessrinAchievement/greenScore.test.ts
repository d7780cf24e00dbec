import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { greenScoreApi } from './api'

const page = '/customAddons1/TessrinAchievement/GreenIntegrateList'

it('turns the score into tokens, which the account of these shows', async () => {
  const app = await openApp(page, { as: 'shopper' })
  await app.tap('绿色积分兑青禾通证 1:0.5')
  await app.type('请输入绿色积分', '9')
  expect(app.text).toContain('可兑换： --')
  await app.tap('确认兑换')
  await app.tap('确定')
  await app.press('123456')
  await app.back()
  await app.tap('支出')
  expect(app.text).toMatch(/说明：兑换青禾通证 [-\d]+ [:\d]+ -9\.00/)
  expect(app.text).not.toContain('活动奖励')
  await app.open('/customAddons1/Tessrin/index')
  expect(app.text).toContain('+4.50')
})

it('words its ways out as the server does, and shows those that are open', async () => {
  answer(greenScoreApi.account, () => ({
    tessrin_score: 5,
    ContriButionTitle: '绿分',
    score_transfer: 0,
    score_transfer_msg: '送人',
    score_to_equity: 1,
    score_to_equity_msg: '换币',
    scoreType: [{ name: '全部' }],
  }))
  const app = await openApp(page, { as: 'shopper' })
  expect(app.text).toContain('绿分明细')
  expect([app.has('送人'), app.has('换币')]).toEqual([false, true])
})
