import { expect, it, vi } from 'vitest'
import { openApp } from '@tests/kit'
import { answer, refuse } from '@mall/engine'
import {
  availableForType,
  getInternalFromBalanceTrad,
  getSelectedTypes,
  isInternalType,
  paymentApi,
  setPay,
} from './pay'

it.each([
  ['支付成功', 0, { success: true, outcome: 'paid' }],
  ['支付成功', 2, { success: true, outcome: 'paid' }],
  ['支付成功', 9, { success: false, outcome: 'unknown' }],
  ['没有回应', 0, { success: true, outcome: 'paid' }],
  ['没有回应', 9, { success: false, outcome: 'unknown' }],
  ['取消', 9, { success: false, outcome: 'cancelled' }],
])('"%s" on the phone, with the money there after %i questions: %j', async (tap, questions, result) => {
  let asked = 0
  answer(paymentApi.verify, () => (asked++ < questions ? refuse('未支付') : null))
  const app = await openApp('/nowhere')
  const callback = vi.fn<(outcome: object) => void>()
  void setPay({ prepay_id: 1 }, 1, callback, 55)
  await app.settle()
  await app.tap(tap)
  await app.wait(5000)
  expect(callback.mock.calls).toEqual([[result]])
})

it('tells the mall’s own accounts from outside channels', () => {
  expect([5, 12, 27, 110, 2, 8, 16, 18, 100].filter(isInternalType)).toEqual([5, 12, 27, 110])
  const amounts = { wallet: '12.50', wallet_score: 300, consumer_card: 8, digital: 2 }
  expect([5, 12, 110, 27, 8].map((code) => availableForType(code, amounts))).toEqual([12.5, 300, 8, 2, 0])
  expect(['5-default', '8-default', ''].map(getInternalFromBalanceTrad)).toEqual([5, undefined, undefined])
  expect([5, '12', [5, 8], '', undefined].map(getSelectedTypes)).toEqual([[5], [12], [5, 8], [], []])
})
