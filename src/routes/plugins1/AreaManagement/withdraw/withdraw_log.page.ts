/*
 * Lists past withdrawals.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import { withdrawalRow } from '@/modules/withdrawal/withdrawalRow'
import { areaManagementApi } from '../api'

export default defineLedger({
  title: '提现记录',
  list: areaManagementApi.withdrawals,
  emptyText: '暂无提现记录',
  // Passes on the record alone, keeping further arguments of `row` away from `withdrawalRow`.
  row: (withdrawal) => withdrawalRow(withdrawal),
})
