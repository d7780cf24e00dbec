import { askModal } from '@/platform/modal'
import { pageInFront } from '@/platform/pages'
import { withinMinute } from '@/platform/pause'
import { toast } from '@/platform/toast'
import { isWeChat } from '@/platform/weChatBrowser'
import { acceptTransfer } from '@/platform/weChatTransfer'
import type { TransferResult } from '@/utils/api/records/assets'
import { appIdEntry, signedWeChat } from '@/utils/phone/wechatJsSdk'
import { buildConfig } from '@/utils/server/buildConfig'
import { receiptApi } from './api'

/** The transfer waits until the person accepts it. */
export const isWaiting = (transfer: TransferResult | undefined) => transfer?.state === 'WAIT_USER_CONFIRM'

/** Whether a payment from an account waits to be accepted, which can be done in WeChat alone. */
export async function isReceiptWaited(withdraw_source: number) {
  if (!isWeChat()) return false
  const reminder = await receiptApi.reminder({ withdraw_source }).catch(() => undefined)
  return Boolean(reminder?.is_wechat_withdraw)
}

/** Lets the person accept a payment in WeChat; "changed" once they have, or where WeChat doesn't say. */
export async function confirmReceipt({ mchId, appId, package_info }: TransferResult) {
  if (!isWeChat()) return toast('请在微信中打开')
  const page = pageInFront()
  const accept = async () =>
    (await acceptTransfer(await signedWeChat(), {
      mchId: String(mchId),
      appId: appId || buildConfig.transferAppId || appIdEntry.get(),
      package: package_info,
    })) ?? 'too old'
  const answer = await withinMinute(accept())
  if (answer === 'too old') {
    if (page.isLeaving()) return undefined
    return askModal({
      content: '你的微信版本过低，请更新至最新版本。',
      confirmText: '知道了',
      showCancel: false,
    })
  }
  if (answer && answer !== 'ok') return toast(answer === 'cancel' ? '已取消收款' : '收款失败')
  toast('零钱到账稍有延迟，请手动刷新页面查看最新状态')
  return 'changed'
}
