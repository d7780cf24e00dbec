import { expect, it } from 'vitest'
import { plainAddress } from './webAddressText'

const address = 'https://pay.example.com/a?back=https%3A%2F%2Fmall.example.com%2F%3Fx%3D1%2526'

it.each([
  ['plain', address],
  ['encoded once', encodeURIComponent(address)],
  ['encoded twice', encodeURIComponent(encodeURIComponent(address))],
])('an address that comes %s keeps what it carries itself', (_, text) => {
  expect(plainAddress(text)).toBe(address)
})

it('leaves alone what is no address', () => {
  expect(plainAddress('100% wool')).toBe('100% wool')
  expect(plainAddress('')).toBe('')
})
