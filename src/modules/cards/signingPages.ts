import { isInstallAddons, type AddonKey } from '@/utils/mall/addons'
import { PayType } from '@/utils/api/records/payment'

interface SigningPage {
  payType: number
  addon: AddonKey
  /** The page that signs a card for the pay type. */
  route: string
}

const pages: readonly SigningPage[] = [
  { payType: PayType.joinPayCard, addon: 'JoinPay', route: '/plugins/JoinPay/certification' },
  { payType: PayType.unionPayCard, addon: 'UnionPay', route: '/plugins/JoinPay/certification' },
  { payType: PayType.huifuCard, addon: 'HuifuPay', route: '/plugins4/HuifuPay/certification' },
]

/** Where a card is signed for a pay type; nowhere for one that takes any card. */
export function signingPage(payType: number | undefined) {
  return pages.find((page) => page.payType === payType && isInstallAddons(page.addon))
}

/** Where a card is signed for the payments of an add-on. */
export const signingPageOf = (addon: string) => pages.find((page) => page.addon === addon)

/** The one of the chosen pay types that pays by card: "5,8" is a card beside the balance. */
export const cardPayType = (payTypes: string) =>
  pages.find(({ payType }) => payTypes.split(',').map(Number).includes(payType))?.payType
