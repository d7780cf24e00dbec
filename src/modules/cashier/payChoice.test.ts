import { describe, expect, it, vi } from 'vitest'
import { playsWeChat } from '@/platform/weChatBrowser'
import type { PayTypeItem } from '@/utils/api/records/payment'
import {
  cardItem,
  choiceFields,
  chooseRow,
  isPayableHere,
  isUncombinable,
  limitHint,
  limitRefusal,
  type PayChoice,
  type PayTerms,
} from './payChoice'

const row = (pay_type: number, fields: Partial<PayTypeItem> = {}): PayTypeItem => ({
  name: '',
  img: '',
  pay_type,
  trade_type: 'default',
  ...fields,
})
const balance = row(5, { is_enable_group: 1 })
const score = row(12)
const channel = row(1, { is_mixed_online: 1 })
const otherChannel = row(3, { is_mixed_online: 0 })

const tapAll = (...items: PayTypeItem[]) =>
  items.reduce<{ choice: PayChoice; refusal?: string }>(({ choice }, item) => chooseRow(choice, item), {
    choice: [],
  })

describe('tapping the rows of the cashier', () => {
  it.each([
    ['an account, then a channel', [balance, channel], [5, 1]],
    ['a channel, then an account', [channel, balance], [5]],
    ['an account that pays alone, then a channel', [score, channel], [1]],
    ['the same row twice', [channel, channel], []],
    ['a pair, then one of its rows', [balance, channel, balance], []],
    ['a pair, then another channel', [balance, channel, otherChannel], [3]],
  ])('%s', (_, taps, chosen) => {
    expect(tapAll(...taps).choice.map(({ pay_type }) => pay_type)).toEqual(chosen)
  })

  it('keeps the first of two accounts and says why', () => {
    expect(tapAll(balance, score)).toEqual({ choice: [balance], refusal: '不能同时选择余额和积分支付方式' })
    expect(tapAll(row(27), row(110)).refusal).toBe('不能同时选择消费卡和数字币支付方式')
  })

  it('takes a pair only when its channel can be combined', () => {
    expect(isUncombinable(tapAll(balance, channel).choice)).toBe(false)
    expect(isUncombinable(tapAll(balance, otherChannel).choice)).toBe(true)
  })

  it('sends one code, or a pair with the trade type of each', () => {
    expect(choiceFields([balance])).toEqual({ pay_type: 5, trade_type: 'default' })
    expect(choiceFields([balance, channel])).toEqual({
      pay_type: [5, 1],
      trade_type: { 5: 'default', 1: 'default' },
    })
  })
})

describe('the rule for mixed payments: a channel pays 100', () => {
  const terms = (total: number, wallet: number): PayTerms => ({
    total,
    symbol: '￥',
    amounts: { wallet, wallet_score: 0, consumer_card: 0, digital: 0 },
    limit: { MIXED_TYPE: 1, MIXED_AMOUNT: 100 },
    scoreName: '积分',
  })

  it.each([
    ['a small order by balance', [balance], terms(80, 500), '订单金额小于或等于100元，需第三方支付全额'],
    ['a small order by a channel', [channel], terms(80, 0), undefined],
    [
      'a channel alone',
      [channel],
      terms(150, 60),
      '请先选择余额、积分、消费卡或数字币，再选择第三方支付以完成组合支付',
    ],
    ['balance alone', [balance], terms(150, 60), '请选择第三方支付，再进行组合支付'],
    ['a balance that is too small', [balance, channel], terms(150, 30), '余额不足以支付剩余金额'],
    ['a balance of exactly the rest', [balance, channel], terms(150.1, 50.1), undefined],
  ])('%s', (_, choice, given, refusal) => {
    expect(limitRefusal(choice, choice.at(-1) ?? balance, given)).toBe(refusal)
  })

  it('tells beforehand what the channel pays', () => {
    expect(limitHint(terms(150, 0))).toBe('需要支付100元，并与系统支付进行组合支付')
    expect(limitHint(terms(80, 0))).toBe('需要支付80元')
  })
})

it.each([
  [row(8), true],
  [row(16, { trade_type: 'fast_pay' }), true],
  [row(16), false],
  [row(18, { trade_type: 'big_pay' }), true],
] as const)('pay type $pay_type asks for a card: %s', (item, asks) => {
  expect(cardItem([balance, item])).toBe(asks ? item : undefined)
})

describe('where the app runs', () => {
  const alipay = row(3, { action: 'alipay' })

  it('leaves out Alipay inside WeChat', () => {
    expect([alipay, channel].filter(isPayableHere)).toEqual([alipay, channel])
    playsWeChat.set('1')
    expect([alipay, channel].filter(isPayableHere)).toEqual([channel])
  })

  it('offers the customers of a real mall nothing in a browser that needs a payment app', () => {
    vi.stubGlobal('__IS_DEMO__', false)
    const card = row(8)
    const picture = row(100)
    expect([balance, alipay, channel, card, picture].filter(isPayableHere)).toEqual([
      balance,
      alipay,
      card,
      picture,
    ])
    vi.unstubAllGlobals()
  })

  it('lets them pay all but Alipay in WeChat, though not where one of its mini programs shows the mall', () => {
    vi.stubGlobal('__IS_DEMO__', false)
    const agent = vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue('MicroMessenger/8.0.50')
    expect([balance, alipay, channel].filter(isPayableHere)).toEqual([balance, channel])
    agent.mockReturnValue('MicroMessenger/8.0.50 miniProgram/wx1')
    expect([balance, alipay, channel].filter(isPayableHere)).toEqual([balance])
    vi.unstubAllGlobals()
  })
})
