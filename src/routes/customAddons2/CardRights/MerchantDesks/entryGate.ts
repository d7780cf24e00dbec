import { formatAddress } from '@/platform/pages'
import { ApplyStep, type MerchantEnterStatus } from '../records'

export const folder = '/customAddons2/CardRights/MerchantDesks'

/** Who buys one of the entry goods comes back to the desk, and finds it open. */
export const submitPage = '/plugins/pages/order/submit?pageSource=CardRights'

type Settings = MerchantEnterStatus['settings']

export const entryForm = (settings: Settings) =>
  formatAddress({ route: `${folder}/merchantEntry`, query: { isLicense: settings?.is_need_license ?? 1 } })

/** The page that tells what has become of an application; nothing for merchants, and for who hasn't applied. */
export function reviewPage({ apply_step, check_remark = '' }: MerchantEnterStatus) {
  const isUnsettled = apply_step === ApplyStep.underReview || apply_step === ApplyStep.rejected
  return isUnsettled
    ? formatAddress({ route: `${folder}/applyPending`, query: { desc: check_remark } })
    : undefined
}

const byGoods = 2

/** How one becomes a merchant: by a form, or by buying goods. Nothing while the mall takes nobody in. */
export function joinPage(settings: Settings) {
  if (settings?.is_can_enter === 1) return entryForm(settings)
  return settings?.enter_model === byGoods ? `${folder}/goods/goodsList` : undefined
}
