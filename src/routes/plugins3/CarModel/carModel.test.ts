import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { carModelApi } from './api'

it('names a car step by step and shows what fits it', async () => {
  const app = await openApp('/plugins3/CarModel/query', { as: 'shopper' })
  await app.tap('远屿')
  await app.tap('S3')
  await app.tap('1.5T')
  // Another model: what was named after it no longer counts.
  await app.tap('型号')
  await app.tap('X7')
  await app.tap('确定')
  expect(app.text).toContain('请选择排量')
  for (const choice of ['2.0T', '2026款', '2026款 2.0T 豪华版']) await app.tap(choice)
  await app.tap('确定')
  expect(app.query).toEqual({ keyword: '远屿 X7' })
  expect(app.text).toContain('后备箱折叠收纳篮')
})

it('asks for no more than the mall can name of a car', async () => {
  answer(carModelApi.next, ({ model }) => (model ? [] : [{ levelName: 'EV5' }]))
  const app = await openApp('/plugins3/CarModel/query', { as: 'shopper' })
  await app.tap('远屿')
  await app.tap('确定')
  expect(app.text).toContain('请选择型号')
  await app.tap('EV5')
  await app.tap('确定')
  expect(app.query).toEqual({ keyword: '远屿 EV5' })
})
