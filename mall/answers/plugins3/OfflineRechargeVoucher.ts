/*
 * Keeps the transfer slips that people upload as proof of a recharge, in a map from user id to
 * rows. Submitting adds a waiting row and the list pages what the map holds; nothing here moves a
 * row on to another status or credits money.
 */
import {
  offlineRechargeApi,
  ReviewStatus,
  type OfflineRechargeVoucherRow,
} from '@/routes/plugins3/OfflineRechargeVoucher/api'
import { answer, slice } from '../../engine'
import { dayMs, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { demoPeople } from '../../stock/people/people'

sample('/plugins3/OfflineRechargeVoucher/index', {}, { title: '充值凭证' })
sample('/plugins3/OfflineRechargeVoucher/submit')

const reviewed: [status: number, remark?: string][] = [
  [ReviewStatus.waiting],
  [ReviewStatus.refused, '回单不清晰，请重新上传'],
  [ReviewStatus.accepted],
]

/** What each person has uploaded, newest first. */
const vouchers = slice((mall) => {
  // The ages come out as 1, 10 and 19 days, so the rows already stand newest first.
  const uploaded = reviewed.map(([withdraw_status, remark], index): OfflineRechargeVoucherRow => ({
    id: mall.nextId(),
    created_at: timeText(mall.now() - (index * 9 + 1) * dayMs),
    withdraw_status,
    payment_evidence: '/static/certificate/transfer.svg',
    remark,
  }))
  return new Map<number, OfflineRechargeVoucherRow[]>([[demoPeople.shopper.user_id, uploaded]])
})

// Someone without uploads has no entry in the map and gets an empty page.
answer(offlineRechargeApi.list, (page, visit) =>
  paged(visit.of(vouchers).get(visit.user.user_id) ?? [], page),
)
answer(offlineRechargeApi.submit, ({ payment_evidence }, { mall, user }) => {
  const all = mall.of(vouchers)
  const voucher = {
    id: mall.nextId(),
    created_at: timeText(mall.now()),
    withdraw_status: ReviewStatus.waiting,
    payment_evidence,
  }
  // Puts the new row in front to keep the order, and starts a list for a first upload.
  all.set(user.user_id, [voucher, ...(all.get(user.user_id) ?? [])])
  return null
})
