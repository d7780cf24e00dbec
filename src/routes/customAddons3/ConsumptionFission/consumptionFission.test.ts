/*
 * Runs the addon's pages against the test mall: the ledger with its tabs and settlement states,
 * the ledger without any tab, and an application from refusal to approval.
 */
import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { addPicture } from '@tests/phone'
import { consumptionFissionApi as api } from './api'

const folder = '/customAddons3/ConsumptionFission'

it('lists what each visible tab offers, and keeps tab and state when one comes back', async () => {
  answer(api.getInfoData, () => ({
    header: { reward_balance: '8.00', can_withdraw: 0, can_transfer: 1 },
    tabs: [
      { label: '奖励', key: 'reward', visible: 0 },
      { label: '分红', key: 'equity', visible: 1 },
      { label: '基金', key: 'fund', visible: 1 },
    ],
  }))
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  expect(app.has('奖励')).toBe(false)
  expect(app.has('提现')).toBe(false)
  expect(app.mall.callsOf(api.getRewardList)).toEqual([])
  await app.tap('待结算(3)')
  const pending = { page: 1, limit: 5, settlement_status: 'pending' }
  expect(app.mall.callsOf(api.getEquityList).at(-1)?.query).toEqual(pending)

  await app.tap('基金')
  // The state belongs to its tab: pending was chosen under 分红, yet 基金 starts with settled.
  expect(app.mall.callsOf(api.getFundList).at(-1)?.query.settlement_status).toBe('settled')
  await app.tap('待结算(1)')
  expect(app.text).toMatch(/周期：2026-52 .*结算时间 --/)
  await app.tap('转赠')
  expect(app.route).toBe('/plugins/pages/assets/balance/transferMoney')
  // Counted before going back, so that the slice below holds only what the return itself asks for.
  const seen = app.mall.callsOf(api.getFundList).length
  await app.back()
  // A single call, still for pending funds, proves that both the tab and the chosen state
  // outlasted the visit to another page.
  expect(app.mall.callsOf(api.getFundList).slice(seen)).toMatchObject([{ query: pending }])
})

it('says that there is nothing where the mall offers no kind of record', async () => {
  answer(api.getInfoData, () => ({
    header: { reward_balance: 0 },
    tabs: [{ label: '奖励', key: 'reward', visible: 0 }],
  }))
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  expect(app.text).toMatch(/当前奖励余额 \(元\) 0 .*暂无数据/)
  expect(app.mall.callsOf(api.getRewardList)).toEqual([])
})

it('tells why an application was refused, and takes another one with its proof', async () => {
  // This member has a refused application, so opening the form leads on to its result.
  const app = await openApp(`${folder}/toApply`, { as: 'promoter' })
  expect([app.route, app.query]).toEqual([
    `${folder}/applyPending`,
    { status: '2', audit_remark: '凭证照片不清晰' },
  ])
  expect(app.text).toContain('备注：凭证照片不清晰')

  await app.tap('再次申请')
  // Sent empty on purpose: the form names the missing identity first, and the missing proof only
  // once an identity is chosen.
  await app.tap('确认提交')
  expect(app.text).toContain('请选择身份')
  await app.tap('请选择需要申请的身份')
  await app.tap('确认')
  await app.tap('确认提交')
  expect(app.text).toContain('请上传凭证')
  await addPicture(app, 'proof.png')
  // Two quick taps must send one application, which the list of exactly one call below confirms.
  await app.doubleTap('确认提交')
  expect(app.mall.callsOf(api.toApplyInfo).map(({ query }) => query)).toEqual([
    { identity_id: 1, apply_remark: '', apply_images: expect.stringMatching(/^\["[^"]+"\]$/) },
  ])
  // The empty query makes the result page fall back to status 0, which is waiting.
  expect([app.route, app.query]).toEqual([`${folder}/applyPending`, {}])
  expect(app.text).toContain('审核中')
  // A minute later the test mall has approved the application, and the form leads to that result.
  await app.wait(60_000)
  await app.open(`${folder}/toApply`)
  expect(app.text).toContain('审核通过')
})
