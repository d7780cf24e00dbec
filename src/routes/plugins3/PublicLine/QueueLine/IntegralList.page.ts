/*
 * Shows the member's points from the queue: two totals from `score` on top and the paged log of
 * changes from `scoreLog` below.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import { signed } from '@/modules/records/recordParts'
import { dollarsSymbol, keepDecimal } from '@/utils/values/money'
import { queueLineApi } from './api'

export default defineLedger({
  title: '公排积分',
  info: queueLineApi.score,
  head: ({ cash_score, release_score }) => ({
    person: false,
    figures: [
      { title: '提现积分', value: cash_score },
      { title: '释放积分', value: release_score },
    ],
  }),
  // An empty log gets no heading, which leaves `emptyText` to speak alone.
  caption: (_, { list = [] }) => (list.length ? '积分明细' : ''),
  list: queueLineApi.scoreLog,
  limit: 10,
  emptyText: '暂无明细',
  // A `change_num` of 5 reads '+￥5.00' for the kind 'add' and '-￥5.00' for 'sub' or an empty kind.
  row: ({ created_at, desc, change_type, change_num = 0 }) => ({
    title: created_at,
    amount: signed(change_type, keepDecimal(change_num), dollarsSymbol()),
    lines: { 奖励: { text: desc, isBrief: true } },
  }),
})
