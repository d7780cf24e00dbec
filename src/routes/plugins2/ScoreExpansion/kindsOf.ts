import type { TransferKind } from '@/modules/transfer/defineMemberTransfer'
import { sentKind } from '@/editions/redPackets/defineRedpackAccount'
import { RedpackKind } from '@/utils/api/records/redpack'
import { pointKinds, type PointTransfer } from './api'

/** The kinds of points that a member can move. */
export const kindsOf = ({ typeArr, redpacknum }: Partial<PointTransfer>): TransferKind[] =>
  pointKinds.map((type) => ({ type, name: typeArr?.[type] ?? '', money: redpacknum?.[type] ?? 0 }))

/** The kind that a transfer page begins with. */
export const initialKind = (item: string) => pointKinds[sentKind(item) === RedpackKind.frozen ? 0 : 1]
