/*
 * Shows the prize pool of a member: the head comes from the info reply, the cycles below from the
 * list, five at a time. Both pass their amounts through `present`, so one that the server leaves
 * out takes up no place.
 */
import { handleTime } from '@/utils/values/dates'
import { defineLedger } from '@/modules/ledger/defineLedger'
import type { Figure } from '@/modules/records/types'
import { performanceBonusPoolApi } from './api'

/**
 * Only undefined and null are dropped. Of the values "10", undefined and "0", the first and the
 * last remain.
 */
const present = (figures: Figure[]) => figures.filter(({ value }) => value !== undefined && value !== null)

export default defineLedger({
  title: '会员奖池',
  info: performanceBonusPoolApi.getUserInfo,
  whenOff: 'notice',
  head: ({ pool_info: pool }) =>
    pool
      ? {
          figures: present([
            { title: '目前池子金额', value: pool.pool_amount },
            { title: '我的业绩', value: pool.performance_amount },
            { title: '渠道总业绩', value: pool.channel_performance_amount },
          ]),
          lines: [
            `当前奖励池：${pool.pool_name || '--'}`,
            `周期数：${pool.cycle_no ?? ''}`,
            `本期结算时间：${pool.freeze_end_time || '--'}`,
          ],
        }
      : {},
  caption: '往期情况',
  list: performanceBonusPoolApi.getListData,
  limit: 5,
  reload: 'show',
  // Without a `pool` the title is empty, but a pool without a name reads '--'. `total_performance`
  // exists twice: on `cycle` for the channel, on `income` for the member.
  row: ({ pool, cycle, ...income }) => ({
    title: pool ? pool.name || '--' : '',
    time: `周期数：${income.cycle_no || '--'}`,
    amount: { text: income.dividend_amount || '--', tone: 'good' },
    status: { text: '我的收益', tone: 'over' },
    figures: present([
      { title: '池子金额', value: cycle?.pool_amount },
      { title: '我的业绩', value: income.total_performance },
      { title: '渠道业绩', value: cycle?.total_performance },
    ]),
    lines: { 收益占比: `${income.proportion ?? ''}%`, 结算时间: handleTime(income.settlement_time) },
  }),
})
