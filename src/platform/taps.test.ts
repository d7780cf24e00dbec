import { Cell as VanCell } from 'vant'
import { expect, it, vi } from 'vitest'
import { h } from 'vue'
import { onPage } from '@tests/onPage'
import { tapByKeys } from './taps'

it('taps by key what is a button only by its role, once, and leaves the browser’s own to it', async () => {
  tapByKeys()
  const tap = vi.fn()
  const app = await onPage(() => [
    h(VanCell, { title: '余额', clickable: true, onClick: tap }),
    h('button', { onClick: tap }, '充值'),
  ])
  const press = (words: string, key: string, repeat = false) =>
    (app.find(words).closest('[tabindex], button') as HTMLElement).dispatchEvent(
      new KeyboardEvent('keydown', { key, repeat, bubbles: true, cancelable: true }),
    )
  expect([press('余额', 'Enter'), press('余额', 'Enter', true), press('余额', 'Tab')]).toEqual([
    false,
    false,
    true,
  ])
  expect(press('充值', 'Enter')).toBe(true)
  expect(tap).toHaveBeenCalledOnce()
})
