import { expect, it, vi } from 'vitest'
import { openApp } from '@tests/kit'
import { playWeChat } from '@tests/weChat'
import { answer, refuse } from '@mall/engine'
import { storedText } from '@/platform/storage'
import {
  availableForType,
  getInternalFromBalanceTrad,
  getSelectedTypes,
  hasMoney,
  isInternalType,
  paymentApi,
  phoneParameters,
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
  void setPay({ prepay_id: 1 }, 1, callback, () => hasMoney(55))
  await app.settle()
  await app.tap(tap)
  await app.wait(5000)
  expect(callback.mock.calls).toEqual([[result]])
})

const prepared = {
  timeStamp: 1700000000,
  nonceStr: 'n',
  package: 'prepay_id=1',
  signType: 'RSA',
  paySign: 's',
}

it.each([
  ['ok', prepared, true, 'paid'],
  ['ok', JSON.stringify(prepared), true, 'paid'],
  ['ok', prepared, false, 'unknown'],
  ['cancel', prepared, false, 'cancelled'],
  ['fail', prepared, false, 'failed'],
  ['ok', { prepay_id: 1 }, false, 'failed'],
])(
  'pays in WeChat’s browser: "%s" to %j, the mall having the money: %s, is %s',
  async (said, data, isPaid, outcome) => {
    const app = await openApp('/nowhere')
    const weChat = playWeChat('android', { getBrandWCPayRequest: [said] })
    answer(paymentApi.verify, () => (isPaid ? null : refuse('未支付')))
    storedText('getAppId').set('wx1')
    const callback = vi.fn<(result: object) => void>()
    vi.stubGlobal('__IS_DEMO__', false)
    void setPay(phoneParameters({ pay_info: data }), 1, callback, () => hasMoney(55))
    await app.wait(4000)
    expect(callback.mock.calls).toEqual([[{ success: isPaid, outcome }]])
    const sent =
      outcome !== 'failed' || said === 'fail' ? [{ ...prepared, timeStamp: '1700000000', appId: 'wx1' }] : []
    expect(weChat.given('getBrandWCPayRequest')).toEqual(sent)
  },
)

it('tells the mall’s own accounts from outside channels', () => {
  expect([5, 12, 27, 110, 2, 8, 16, 18, 100].filter(isInternalType)).toEqual([5, 12, 27, 110])
  const amounts = { wallet: '12.50', wallet_score: 300, consumer_card: 8, digital: 2 }
  expect([5, 12, 110, 27, 8].map((code) => availableForType(code, amounts))).toEqual([12.5, 300, 8, 2, 0])
  expect(['5-default', '8-default', ''].map(getInternalFromBalanceTrad)).toEqual([5, undefined, undefined])
  expect([5, '12', [5, 8], '', undefined].map(getSelectedTypes)).toEqual([[5], [12], [5, 8], [], []])
})
