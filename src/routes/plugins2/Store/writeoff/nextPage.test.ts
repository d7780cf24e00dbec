import { expect, it } from 'vitest'
import { nextPage } from './nextPage'

it.each([
  ['', '21000010', true, '/plugins2/Store/writeoff/index'],
  ['', '11000010', false, '/plugins2/Store/writeoff/index'],
  ['admin', '20000010', true, '/plugins2/Store/writeoff/index?type=admin'],
  ['', '30000011', true, '/plugins4/platformStoreClerk/income_list'],
  ['', '30000011', false, '/plugins4/WriteOff/index'],
  ['admin', '30000011', true, '/plugins4/platformStoreClerk/income_list?type=admin'],
  ['admin', '30000011', false, '/plugins2/Store/writeoff/index?type=admin'],
])('as "%s" with the code %s, paid for it: %s, it goes on to %s', (type, scanned, earns, page) => {
  expect(nextPage({ type, scanned, earns })).toBe(page)
})
