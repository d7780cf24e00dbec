import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { eightOutTwoApi } from './api'

const folder = '/customAddons1/EightOutTwo'

it('tells where a member stands, and narrows what that has earned by its kind', async () => {
  const app = await openApp(`${folder}/index`, { as: 'promoter' })
  expect(app.text).toContain('当前总排位：47,下次触发排位48')
  expect(app.text).toContain('排位：47')
  await app.tap('收益明细')
  expect(app.text).toContain('排位收益')
  await app.tap('类型')
  await app.tap('技术服务费')
  await app.tap('确认')
  expect(app.text).not.toContain('排位收益')
})

it.each([
  ['1', '+5.00'],
  [2, '-5.00'],
  [0, '-5.00'],
])('writes an earning of the type %j as %s', async (money_type, amount) => {
  const earning = { created_at: '2026-12-01', type_text: '排位', desc: '', commission: '5.00' }
  answer(eightOutTwoApi.earnings, () => ({ list: [{ ...earning, money_type: money_type as number }] }))
  const app = await openApp(`${folder}/earnings_list`, { as: 'promoter' })
  expect(app.text).toContain(amount)
})
