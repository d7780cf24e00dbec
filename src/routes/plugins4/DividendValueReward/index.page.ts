/*
 * Shows the balance of the dividend value above the rewards behind it. The tabs share one list
 * request and differ only in the `status` they send with it.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import { signed } from '@/modules/records/recordParts'
import { handleTime } from '@/utils/values/dates'
import { DividendStatus, dividendValueApi } from './api'

export default defineLedger({
  title: '分红值',
  info: dividendValueApi.account,
  whenOff: 'notice',
  head: ({ balance }) => ({ main: { title: '总分红值', value: balance } }),
  caption: '分红值明细',
  tabs: [
    { name: '全部', query: { status: DividendStatus.all } },
    { name: '已结算', query: { status: DividendStatus.settled } },
    { name: '待结算', query: { status: DividendStatus.pending } },
  ],
  list: dividendValueApi.rewards,
  limit: 10,
  // Tells rows apart by the reward's id, not by their content.
  key: ({ id }) => id,
  emptyText: '暂无明细',
  // Name and description may be missing; the labels then stand alone instead of ending in
  // `undefined`.
  row: ({ created_at, name, desc, commission }) => ({
    title: `奖励：${name ?? ''}`,
    time: handleTime(created_at),
    amount: signed('add', commission),
    note: `说明：${desc ?? ''}`,
  }),
})
