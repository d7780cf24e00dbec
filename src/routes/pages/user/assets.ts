import { useRootStore } from '@/store/root'

interface Asset {
  key: string
  label: string
  route: string
}

/** What the member card can show of the person's belongings, by the key that the mall lists and the user record answers. */
export function knownAssets(): Asset[] {
  const { balance_name = '余额', score_name = '积分' } = useRootStore().mallConfig.global_text ?? {}
  return [
    { key: 'balance', label: balance_name, route: '/plugins/pages/assets/balance/index' },
    { key: 'score', label: score_name, route: '/plugins/pages/assets/currency/index' },
    { key: 'coupon', label: '优惠券', route: '/plugins/pages/coupon/index' },
    { key: 'favourite', label: '收藏', route: '/plugins/pages/center/keep' },
  ]
}
