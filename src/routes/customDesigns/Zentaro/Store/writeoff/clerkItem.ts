import type { RecordContent } from '@/modules/records/types'
import { static_img_url } from '@/utils/mall/mall'
import { handleTime } from '@/utils/values/dates'
import { dollarsSymbol } from '@/utils/values/money'
import { ClerkKind, type ClerkLogRow } from './api'

const usesOf = ({ clerk_nums = 1, verifiable_times = 0 }: NonNullable<ClerkLogRow['extra']>) =>
  `本次核销${clerk_nums}次，剩${verifiable_times}次可用`

/** What was done at a patient's brings in money, which reservations of one model settle otherwise. */
function incomeOf({ type, extra = {} }: ClerkLogRow) {
  if (type !== ClerkKind.card && type !== ClerkKind.service) return {}
  const { reservation_model, clerk_money = 0, service_income = 0 } = extra
  return reservation_model === 1
    ? { '结算金额：': dollarsSymbol() + clerk_money }
    : { '服务收入：': dollarsSymbol() + service_income }
}

/** A write-off in the clinic's log. */
export function clerkItem(row: ClerkLogRow): RecordContent {
  const { type, type_text, mall_logo, mall_name, extra, pic = '', name = '' } = row
  const isCard = type === ClerkKind.card
  return {
    person: { avatar_url: mall_logo, nickname: mall_name, marks: [extra?.service_type_text] },
    status: { text: type_text, tone: 'own' },
    goods: extra && [
      {
        pic_url: isCard ? static_img_url('/card_default.png') : pic,
        goods_name: name,
        price: extra.order_money ? dollarsSymbol() + extra.order_money : undefined,
        ...(isCard && { note: usesOf(extra), num: extra.unit_times ?? 1 }),
      },
    ],
    lines: { ...incomeOf(row), '核销人：': row.nickname, '核销时间：': handleTime(row.created_at) },
  }
}
