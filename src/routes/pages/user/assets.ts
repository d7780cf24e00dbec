import { balanceName, scoreName } from '@/utils/values/money'

interface Asset {
  key: string
  label: string
  route: string
}

/** What the member card can show of the person's belongings, by the key that the mall lists and the user record answers. */
export function knownAssets(): Asset[] {
  return [
    { key: 'balance', label: balanceName(), route: '/plugins/pages/assets/balance/index' },
    { key: 'score', label: scoreName(), route: '/plugins/pages/assets/currency/index' },
    { key: 'commission', label: '佣金', route: '/plugins/public/promotion/index' },
    { key: 'coupon', label: '优惠券', route: '/plugins/pages/coupon/index' },
    { key: 'favourite', label: '收藏', route: '/plugins/pages/center/keep' },
  ]
}
