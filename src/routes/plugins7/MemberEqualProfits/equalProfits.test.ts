import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'

it.each([
  ['', '/member-equal-profits/'],
  ['?type=equal_profits', '/equal-profits/'],
  ['?type=other', undefined],
])('asks the programme that the link%s names', async (query, path) => {
  const { mall, text } = await openApp(`/plugins7/MemberEqualProfits/index${query}`, { as: 'promoter' })
  const asked = mall.calls.filter((call) => call.path.includes('equal-profits'))
  expect(asked).toHaveLength(path ? 2 : 0)
  expect(asked.every((call) => call.path.includes(path ?? ''))).toBe(true)
  expect(text.includes('未知的业务类型')).toBe(!path)
})
