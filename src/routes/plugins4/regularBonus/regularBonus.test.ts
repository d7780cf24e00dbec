import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { regularBonusApi } from './api'

const page = '/plugins4/regularBonus/index'

it('lists what the chosen account and kind of commission consist of', async () => {
  const app = await openApp(page, { as: 'promoter' })
  await app.tap('待返佣金')
  await app.tap('佣金类型')
  await app.tap('团队佣金')
  await app.tap('确认')
  const asked = app.mall.callsOf(regularBonusApi.settlements).map(({ query }) => [query.type, query.source])
  expect(asked).toEqual([
    ['total', undefined],
    ['waiting', undefined],
    ['waiting', 'team'],
  ])
  expect(app.text).not.toContain('已返完')
})

it.each([
  [1, true],
  [0, false],
])('with the interest setting %i its text shows: %j', async (interest_setting, isShown) => {
  answer(regularBonusApi.info, () => ({
    nickname: '阿树',
    interest_setting,
    interest_setting_text: '按日计息',
  }))
  const app = await openApp(page, { as: 'promoter' })
  expect(app.has('按日计息')).toBe(isShown)
})
