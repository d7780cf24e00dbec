import { expect, it } from 'vitest'
import { h, ref } from 'vue'
import type { DeductMap } from '@/utils/api/records/checkout'
import { Mall } from '@mall/index'
import { mallConfig } from '@mall/stock/config'
import { onPage } from '@tests/onPage'
import DeductionsPanel from './DeductionsPanel.vue'

const coupons = { list: [1, 2, 3].map((id) => ({ id, name: '券', type: 2 })) }
const points = { deduct_val: 100, money: '1.00' }

it.each<[string, DeductMap, string]>([
  [
    'coupons and points',
    { coupon: coupons, score: points },
    '优惠券 3张可用 积分抵扣 可用100积分，抵扣 1.00元',
  ],
  ['a coupon that is used', { coupon: { ...coupons, discount_money: '5.00' } }, '优惠券 -￥5.00'],
  [
    'what this order doesn’t take',
    { coupon: { ...coupons, is_can_use: 0 }, score: { ...points, is_can_use: 0 } },
    '',
  ],
  [
    'amounts, of which one has no name',
    { full_reduction: { name: '满减', money: '8.00' }, other: { money: '1.00' } },
    '满减 ￥8.00',
  ],
  [
    'free postage that has a name',
    { free_shipping: { name: '包邮', tips: '满99元包邮' }, other: { money: '1.00' } },
    '包邮',
  ],
  ['a card without a choice', { member_card: { name: '会员卡', money: '3.00' } }, '会员卡 ￥3.00'],
])('shows %s', async (_, marketDeduct, rows) => {
  const app = await onPage(() => h(DeductionsPanel, { marketDeduct, order: {}, totalPayMoney: '￥20' }))
  expect(app.text.trim()).toBe(`${rows} 商品小计 ￥20`.trim())
})

it('writes amounts that come as numbers like all others', async () => {
  const marketDeduct = {
    coupon: { ...coupons, discount_money: 8 },
    full_reduction: { name: '满减', money: 5.5 },
  }
  const app = await onPage(() => h(DeductionsPanel, { marketDeduct, order: {}, totalPayMoney: 772 }))
  expect(app.text.trim()).toBe('满减 ￥5.50 优惠券 -￥8.00 商品小计 ￥772.00')
})

it('marks what the mall has applied, not what was asked of it', async () => {
  const card = { name: '购物卡', money: '2.00', is_show_radio: 1 }
  const marketDeduct = { buying_card: { ...card, is_use: 0 }, voucher: { ...card, is_use: 1 } }
  const order = { is_use_buying_card: true, is_use_voucher: false }
  await onPage(() => h(DeductionsPanel, { marketDeduct, order }))
  const marks = [...document.querySelectorAll('[role=switch]')].map((row) => row.getAttribute('aria-checked'))
  expect(marks).toEqual(['false', 'true'])
})

it('follows a switch, and shows no coupons to a mall without them', async () => {
  const mall = new Mall()
  mall.of(mallConfig).addons = []
  const order = ref<Record<string, boolean>>({})
  const marketDeduct = { coupon: coupons, credit: { name: '余额抵扣', money: '2.00', is_show_radio: 1 } }
  const app = await onPage(
    () =>
      h(DeductionsPanel, {
        marketDeduct,
        order: order.value,
        onSwitch: (field: string, on: boolean) => void (order.value = { [field]: on }),
      }),
    { mall },
  )
  expect(app.has('优惠券')).toBe(false)
  await app.tap('可抵扣2.00元')
  expect(order.value).toEqual({ is_use_credit: true })
  await app.tap('可抵扣2.00元')
  expect(order.value).toEqual({ is_use_credit: false })
})
