/*
 * Lists the contribution transfers a person has made.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import { dollarsSymbol, keepDecimal } from '@/utils/values/money'
import { areaManagementApi } from '../api'

export default defineLedger({
  title: '转让明细',
  list: areaManagementApi.transfers,
  emptyText: '暂无记录',
  // The minus sign is fixed, so each row reads as an outgoing amount. A null `toUser` leaves the
  // other party's line empty.
  row: ({ id, created_at, change_num, toUser, from_type, user_id }) => ({
    title: created_at,
    amount: { text: `- ${dollarsSymbol()}${keepDecimal(change_num)}` },
    lines: {
      对方账号: toUser ? `ID${toUser.id ?? ''}\u00a0昵称：${toUser.nickname ?? ''}` : '',
      业务类型: from_type,
      账户: user_id,
      流水号: id,
    },
  }),
})
