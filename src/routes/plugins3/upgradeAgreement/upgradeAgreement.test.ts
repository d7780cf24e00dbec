/*
 * Checks that the agreement stays on screen when the mall refuses the consent, and goes away once
 * it is taken.
 */
import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { upgradeAgreementApi } from './api'

it('leads back once the mall knows that the person agrees', async () => {
  const app = await openApp('/pages/user/index', { as: 'shopper' })
  await app.open('/plugins3/upgradeAgreement/index')
  expect(app.text).toContain('原有等级的优惠将由新等级的权益替代')
  // Refuses just the next call, so the second tap on the same button succeeds.
  app.mall.refuseNext(upgradeAgreementApi.agree, '请稍后再试')
  await app.tap('同意本条款，下次不再提醒')
  expect(app.text).toMatch(/升级协议.*请稍后再试/)
  await app.tap('同意本条款，下次不再提醒')
  expect(app.text).not.toContain('升级协议')
})
