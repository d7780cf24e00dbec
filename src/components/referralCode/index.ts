import { openDialog } from '@/platform/dialogs'
import { loadAnew } from '@/utils/server/unanswered'
import { isLogin, loginModel } from '@/utils/session/session'
import ReferralCodeDialog from './ReferralCodeDialog.vue'

/** Asks who recommended the mall; true once the code is bound. */
export async function askReferralCode() {
  return (await openDialog<true>(ReferralCodeDialog)) ?? false
}

interface Errand {
  /** False: it only goes into the cart, or somebody else is the buyer. */
  asksForCode?: boolean
  /** What the person had in mind, done once they are back from the login. */
  afterLogin?: () => void
}

/** Whoever buys is logged in and, where the goods ask for it, has named who recommended the mall. */
export async function mayBuy(
  goods: { is_bind_popups?: number },
  { asksForCode = true, afterLogin }: Errand = {},
) {
  if (isLogin() !== 'login') {
    loginModel({ successCallback: afterLogin })
    return false
  }
  if (!asksForCode || goods.is_bind_popups !== 1) return true
  if (!(await askReferralCode())) return false
  goods.is_bind_popups = 0
  // Other goods want the same code, and after a wrong one the page has a newer record of these.
  loadAnew()
  return true
}
