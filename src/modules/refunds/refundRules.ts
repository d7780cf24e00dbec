import type { DeliveryAddress } from '@/utils/api/orders'
import type { AddressRecord } from '@/utils/api/records/account'
import { RefundStatus, RefundType, type RefundRecord } from '@/utils/api/records/refund'
import { safeParseJSON } from '@/utils/values/data'
import { addressText } from '../account/addresses'

/** Written like an address of the shopper's book, like that of an order, or in other names still. */
type ReturnAddress = Partial<AddressRecord & DeliveryAddress>

/** Ids, codes, flags, times and coordinates, which nobody writes on a parcel. */
const isAside = (field: string, text: string) =>
  /(^|_)(id|code|at|time|status|type)$|Id$|Time$|^is_/.test(field) ||
  /^-?(\d{1,4}|\d+\.\d+)$|^\d{4}-\d\d-\d\d/.test(text)

/** A line that is no longer in after-sales has nothing left to withdraw or to send back. */
const isOpen = ({ orderDetail }: RefundRecord) => orderDetail?.is_feedback !== 0

const withdrawable: number[] = [RefundStatus.applied, RefundStatus.agreed, RefundStatus.refused]

export const canWithdraw = (refund: RefundRecord) =>
  withdrawable.includes(refund.refund_status) && isOpen(refund)

/** Where the goods go back to, in one line; empty when they stay. */
export function returnAddress({ saler_address }: RefundRecord) {
  const {
    province,
    city,
    district,
    town,
    community,
    detail = '',
    region_name = '',
    address = '',
    name,
    receiver_name,
    mobile,
    ...others
  } = safeParseJSON<ReturnAddress>(saler_address, {})
  const region = addressText({ province, city, district, town, community }) || region_name
  const further = Object.entries(others).filter(
    ([field, text]) => typeof text === 'string' && !isAside(field, text),
  )
  return [region + detail + address, receiver_name || name, mobile, ...further.map(([, text]) => text)]
    .filter(Boolean)
    .join(' ')
}

const goodsReturn: number[] = [RefundType.goods, RefundType.exchange]
const returning: number[] = [RefundStatus.agreed, RefundStatus.returning]

/** Goods that the seller has agreed to take go back also where the address stands elsewhere, such as in the steps. */
export function canSendBack(refund: RefundRecord) {
  const { refund_status, type = 0 } = refund
  const isAgreed = refund_status === RefundStatus.agreed && goodsReturn.includes(type)
  return isOpen(refund) && (isAgreed || (returning.includes(refund_status) && returnAddress(refund) !== ''))
}

const exchanging: number[] = [RefundStatus.awaitingShipment, RefundStatus.returned]

/** The exchanged goods are on their way to the shopper. */
export const canTakeDelivery = ({ refund_status, type }: RefundRecord) =>
  type === RefundType.exchange && exchanging.includes(refund_status)
