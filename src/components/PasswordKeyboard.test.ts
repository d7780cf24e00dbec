import { expect, it } from 'vitest'
import { h } from 'vue'
import { onPage } from '@tests/onPage'
import PasswordKeyboard from './PasswordKeyboard.vue'

const type = (key: string) => document.dispatchEvent(new KeyboardEvent('keydown', { key }))

it('takes tapped and typed digits, shows none of them, and tells the sixth', async () => {
  const told: string[] = []
  const app = await onPage(() => h(PasswordKeyboard, { onComplete: (digits) => told.push(digits) }))
  const keys = app.text
  for (const digit of '1299') await app.tap(digit)
  await app.tap('删除')
  for (const key of ['Backspace', 'x', '3', '4', '5']) type(key)
  await app.settle()
  expect(told).toEqual([])
  expect(app.text).toBe(keys)
  type('6')
  type('7')
  expect(told).toEqual(['123456'])
})
