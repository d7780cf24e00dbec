import { loadDialog } from '@/platform/dialogs'
import { askModal } from '@/platform/modal'
import { toast } from '@/platform/toast'
import { typedAmount } from '@/utils/values/typed'
import { rewardAllocateApi, type Conversion, type CreditList } from './api'

/** A second point is taken for a slip: "1.2.34" gives "1.23". */
export function typedPoints(text: string) {
  const [whole = '', ...rest] = text.split('.')
  return typedAmount(rest.length ? `${whole}.${rest.join('')}` : whole)
}

/** What a conversion has brought: "到账3收入+2积分". */
export function arrivalOf({ arrival_info, income_amount, points_amount }: Conversion) {
  if (arrival_info) return arrival_info
  const parts = [
    Number(income_amount) > 0 && `${income_amount}收入`,
    Number(points_amount) > 0 && `${points_amount}积分`,
  ].filter(Boolean)
  return parts.length ? `到账${parts.join('+')}` : ''
}

/** Asks how many points and whether for good, then converts them; "changed" once they have gone. */
export async function convert({ contribution = 0, transition_tips }: Partial<CreditList>) {
  const points = await loadDialog<string>(() => import('./ConvertDialog.vue'), { limit: contribution })
  if (!points) return undefined
  const isSure = await askModal({
    title: '操作确认',
    content: transition_tips || '贡献值转出后不可恢复，是否确认转化？',
    confirmText: '确认转换',
  })
  if (!isSure) return undefined
  await rewardAllocateApi.convert({ amount: Number(points) })
  toast('转换成功')
  return 'changed'
}
