import { expect, it } from 'vitest'
import { fieldKinds, readFields } from './fieldKinds'

it('makes no flag true that a server sends as 0', () => {
  const flags = { is_new: 0, isSign: '0', equity_exchange_enabled: 0 }
  expect(Object.values(readFields(flags, fieldKinds())).some(Boolean)).toBe(false)
})
