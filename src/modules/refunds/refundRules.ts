import type { AddressRecord } from '@/utils/api/records/account'
import { RefundStatus, RefundType, type RefundRecord } from '@/utils/api/records/refund'
import { safeParseJSON } from '@/utils/values/data'
import { addressText } from '../account/addresses'

/** Written like an address of the shopper's book, or in one piece. */
type ReturnAddress = Partial<AddressRecord> & { address?: string }

/** A line that is no longer in after-sales has nothing left to withdraw or to send back. */
const isOpen = ({ orderDetail }: RefundRecord) => orderDetail?.is_feedback !== 0

const withdrawable: number[] = [RefundStatus.applied, RefundStatus.agreed, RefundStatus.refused]

export const canWithdraw = (refund: RefundRecord) =>
  withdrawable.includes(refund.refund_status) && isOpen(refund)

/** Where the goods go back to, in one line; empty when they stay. */
export function returnAddress({ saler_address }: RefundRecord) {
  const { name, mobile, address, ...parts } = safeParseJSON<ReturnAddress>(saler_address, {})
  return [addressText(parts) + (address ?? ''), name, mobile].filter(Boolean).join(' ')
}

const returning: number[] = [RefundStatus.agreed, RefundStatus.returning]

export const canSendBack = (refund: RefundRecord) =>
  returning.includes(refund.refund_status) && isOpen(refund) && returnAddress(refund) !== ''

const exchanging: number[] = [RefundStatus.awaitingShipment, RefundStatus.returned]

/** The exchanged goods are on their way to the shopper. */
export const canTakeDelivery = ({ refund_status, type }: RefundRecord) =>
  type === RefundType.exchange && exchanging.includes(refund_status)
