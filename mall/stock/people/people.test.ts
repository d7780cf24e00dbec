import { expect, it } from 'vitest'
import { sudokuApi } from '@/routes/plugins/sudoku/api'
import { openApp } from '@tests/kit'
import { people } from './people'

it('tells everybody only the names and pictures of winners, and nobody a password', async () => {
  const { mall } = await openApp('/plugins/sudoku/index', { as: 'shopper' })
  const { list } = await sudokuApi.winners({})
  const told = new Set(list.flatMap(({ user }) => Object.keys(user ?? {})))
  expect([...told]).toEqual(['nickname', 'avatar_url'])
  expect(JSON.stringify(mall.of(people).all)).not.toMatch(/password/i)
})
