import { orInRecords } from '@/modules/writeOff/orInRecords'
import { askModal } from '@/platform/modal'
import { openPage, pageInFront } from '@/platform/pages'
import { openScanner } from '@/platform/scan'
import { toast } from '@/platform/toast'
import { communityApi } from './api'

const endings = { cancelled: '取消扫码', denied: '未开启授权', failed: '扫码失败，请重试' }

/** Hands an order over for the code that a neighbour shows, and says what came of it. "changed": it was. */
export async function scanWriteOff() {
  const page = pageInFront()
  const scan = await openScanner()
  if (!('code' in scan)) return toast(endings[scan.end])
  if (!scan.code) return toast('核销码不正确')
  const { code, msg, data } = await orInRecords(communityApi.receive.reply({ order_id: scan.code }))
  const type = code === 0 ? undefined : data?.type
  const content = msg || (code === 0 ? '核销成功' : '核销失败')
  if (page.isLeaving()) toast(content)
  else if (!type) await askModal({ content, showCancel: false })
  else if (await askModal({ content, confirmText: '查看原因', cancelText: '知道了' }))
    openPage('/plugins2/CommunityUser/writeOff', { type })
  return code === 0 ? 'changed' : undefined
}
