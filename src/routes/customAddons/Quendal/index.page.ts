/*
 * Shows a member's wage dividends by settlement cycle. The summary tells whose they are and when
 * they are paid out, while the tabs narrow the list below through `type`.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import { oneself, personOf } from '@/modules/records/recordParts'
import type { RecordContent } from '@/modules/records/types'
import { handleTime } from '@/utils/values/dates'
import { dailyWageApi, DividendFilter, DividendStatus } from './api'

/**
 * Keyed by a record's own status, not by the tabs' filter: here 0 is waiting and 1 settled, while
 * as a filter 0 means all and 2 waiting. A status of 2 isn't found here, so its row falls back to
 * "已发放".
 */
const statuses = new Map<number, RecordContent['status']>([
  [DividendStatus.waiting, { text: '待发放', tone: 'waiting' }],
  [DividendStatus.settled, { text: '已结算', tone: 'good' }],
])

export default defineLedger({
  title: '日薪周发',
  info: dailyWageApi.summary,
  whenOff: 'notice',
  // The reply's person is shown if it has a nickname, else the one `oneself` gives. `nickname` is
  // spread last so that it wins over one in `user`.
  head({ nickname, user, desc = '', settle_time = '' }) {
    const cycle = `发放周期: ${desc} ${settle_time}`
    return { person: nickname ? personOf({ ...user, nickname }, cycle) : oneself(cycle) }
  },
  tabs: [
    { name: '全部', query: { type: DividendFilter.all } },
    { name: '已结算', query: { type: DividendFilter.settled } },
    { name: '待发放', query: { type: DividendFilter.waiting } },
    { name: '已发放', query: { type: DividendFilter.paid } },
  ],
  list: dailyWageApi.dividends,
  limit: 10,
  key: ({ id }) => id,
  row: (dividend) => ({
    title: `周期ID: ${dividend.id ?? ''}`,
    amount: { text: `¥ ${dividend.commission ?? 0}` },
    status: statuses.get(dividend.status) ?? { text: '已发放', tone: 'waiting' },
    lines: { 发放时间: handleTime(dividend.send_time), 结算时间: handleTime(dividend.reward_time) },
  }),
})
