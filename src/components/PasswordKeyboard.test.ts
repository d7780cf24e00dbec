import { expect, it } from 'vitest'
import { defineComponent, h } from 'vue'
import { openApp } from '@tests/kit'
import PasswordKeyboard from './PasswordKeyboard.vue'

const type = (key: string) => document.dispatchEvent(new KeyboardEvent('keydown', { key }))

it('takes tapped and typed digits, shows none of them, and tells the sixth', async () => {
  const told: string[] = []
  const page = defineComponent(() => () => h(PasswordKeyboard, { onComplete: (digits) => told.push(digits) }))
  const app = await openApp('/test', { pages: { '/test': async () => ({ default: page }) } })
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
