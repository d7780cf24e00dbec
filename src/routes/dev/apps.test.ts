import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { devApi } from './api'

it('has each name once, finds it by a part, and opens what it stands for', async () => {
  const app = await openApp('/dev/apps', { as: 'shopper' })
  const names = (await devApi.apps()).flatMap(({ apps }) => apps.map(({ btnText }) => btnText))
  expect(names.filter((name, at) => names.indexOf(name) !== at)).toEqual([])

  await app.type('搜索应用', '九宫格')
  expect(app.text.trim()).toMatch(/抽奖与红包 九宫格抽奖$/)
  await app.tap('九宫格抽奖')
  expect(app.route).toBe('/plugins/sudoku/index')
  await app.back()
  await app.type('搜索应用', '没有的')
  expect(app.text).toContain('没有这样的应用')
})
