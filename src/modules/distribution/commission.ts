import { incomeTile } from '@/modules/ledger/defineIncomeCentre'
import { filled, withUnit } from '@/modules/ledger/recordParts'
import type { CommissionRow, DistributionInfo } from '@/utils/api/records/promotion'
import { numSystemVal } from '@/utils/values/money'

/** The accounts of a programme; the first two choose a list where the centre names its tab. */
export function accountTiles(
  info: Partial<DistributionInfo>,
  tabs: { unsettled?: number; settled?: number } = {},
) {
  return [
    incomeTile('未结算', info.frozen_price, tabs.unsettled),
    incomeTile('已结算', info.total_price, tabs.settled),
    incomeTile('昨日收益', info.yesterday_price),
    incomeTile('总收益', info.total_income),
  ]
}

export function commissionLines(row: CommissionRow) {
  return filled({
    商品名称: row.goods_name,
    商品金额: withUnit(numSystemVal(row.goods_price)),
    直推收入: withUnit(numSystemVal(row.change_num)),
    订单编号: row.order_no,
    收入类型: row.source_text,
  })
}
