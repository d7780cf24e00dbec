import { RefundStatus, RefundType } from '@/utils/api/records/refund'
import type { RefundRecord } from '@/utils/api/records/refund'
import { safeParseJSON } from '@/utils/values/data'

const withdrawable: number[] = [RefundStatus.applied, RefundStatus.agreed, RefundStatus.refused]

/** A line that is no longer in after-sales has nothing left to withdraw. */
export const canWithdraw = ({ refund_status, orderDetail }: RefundRecord) =>
  withdrawable.includes(refund_status) && orderDetail.is_feedback !== 0

const noAddress = { name: '', mobile: '', address: '' }

/** Where the goods go back to; empty when they stay. */
export const returnAddress = ({ saler_address }: RefundRecord) => ({
  ...noAddress,
  ...safeParseJSON<Partial<typeof noAddress>>(saler_address, {}),
})

const returning: number[] = [RefundStatus.agreed, RefundStatus.returning]

export const canSendBack = (refund: RefundRecord) =>
  returning.includes(refund.refund_status) && returnAddress(refund).address !== ''

const exchanging: number[] = [RefundStatus.awaitingShipment, RefundStatus.returned]

/** The exchanged goods are on their way to the shopper. */
export const canTakeDelivery = ({ refund_status, type }: RefundRecord) =>
  type === RefundType.exchange && exchanging.includes(refund_status)
