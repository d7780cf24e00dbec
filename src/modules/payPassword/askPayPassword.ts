import { openPage, pageInFront } from '@/platform/pages'
import { openDialog } from '@/platform/dialogs'
import { askModal } from '@/platform/modal'
import { useRootStore } from '@/store/root'
import { refreshMallConfig } from '@/utils/mall/mallConfig'
import PayPasswordDialog from './PayPasswordDialog.vue'

interface AskOptions {
  /** What the password is for, such as an amount. */
  label?: string
  /** Whether the person has one, where a reply has said so; else the mall's configuration knows. */
  isSet?: boolean
}

/** Only a nought says that there is none. */
const isSetByConfig = () =>
  Boolean(useRootStore().mallConfig.balance_pay_setting?.is_setting_pay_password ?? true)

async function hasPassword(isSet: boolean | undefined) {
  if (isSet !== undefined) return isSet
  // It may have been set since the configuration was loaded.
  if (!isSetByConfig()) await refreshMallConfig()
  return isSetByConfig()
}

/**
 * Asks for the six digits of the pay password. Who has none yet is led to the page that sets one;
 * then, and when the person closes the dialog, there is no answer.
 */
export async function askPayPassword({ label, isSet }: AskOptions = {}) {
  const page = pageInFront()
  const hasOne = await hasPassword(isSet)
  if (page.isLeaving()) return undefined
  if (hasOne) return openDialog<string>(PayPasswordDialog, { label })
  const wantsOne = await askModal({ content: '您没有设置支付密码,是否需要跳转设置？', confirmText: '去设置' })
  if (wantsOne) openPage('/plugins/pages/settings/paypass')
  return undefined
}
