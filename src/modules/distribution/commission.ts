import { incomeTile } from '@/modules/ledger/defineIncomeCentre'
import { ledgerList } from '@/modules/ledger/defineLedger'
import { filled, withUnit } from '@/modules/records/recordParts'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { CommissionList, type CommissionRow, type DistributionInfo } from '@/utils/api/records/promotion'
import type { Endpoint } from '@/utils/server/contract'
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

type CommissionCall = Endpoint<PageQuery & { list_type: CommissionList }, PageList<CommissionRow>>

/** One of the two lists of a programme. Some of what isn't settled comes back in parts. */
export const commissionsIn = (list: CommissionCall, list_type: CommissionList) =>
  ledgerList({
    list,
    query: { list_type },
    limit: 10,
    row: (row) => ({
      lines: {
        ...commissionLines(row),
        ...(list_type === CommissionList.unsettled &&
          row.is_regular_bonus === 1 && {
            待返金额: withUnit(row.regular_bonus_freeze_commission),
            已返金额: withUnit(row.regular_bonus_unfreeze_commission),
          }),
      },
    }),
  })
