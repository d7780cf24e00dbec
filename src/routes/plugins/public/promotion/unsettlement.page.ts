import { defineLedger } from '@/modules/ledger/defineLedger'
import { withQuery } from '@/utils/page/withQuery'
import { promotionApi } from './api'
import { commissionRow } from './commissionRow'

/** Commissions that are yet to be settled. Who opens it says whether their orders can be looked at. */
export default withQuery({ is_hide_detail_btn: '1' }, ({ is_hide_detail_btn }) =>
  defineLedger({
    title: '待结算佣金',
    list: promotionApi.commissionList,
    query: { type: 'frozen' },
    limit: 10,
    row: (row) => ({
      ...commissionRow(row, is_hide_detail_btn !== '0'),
      title: row.change_type === 'add' ? '销售收入' : '收入提现',
    }),
  }),
)
