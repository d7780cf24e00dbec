/*
 * Shows dividend totals and a list of periods, with tabs by settlement. The tabs send
 * `SettleFilter` values, while each row is judged by its own `is_settlement`, which uses other
 * numbers.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import { performanceDividendApi, SettleFilter } from './api'

export default defineLedger({
  title: '分红中心',
  info: performanceDividendApi.getPerformanceInfo,
  infoFirst: 'reply',
  head: (info) => ({
    figures: [
      { title: '累计分红', value: info.total_award_money },
      { title: '累计业绩(元)', value: info.total_achievement_sum },
      { title: '累计权重', value: info.total_weight },
      { title: '当前权重', value: info.current_weight },
    ],
  }),
  tabs: [
    { name: '全部', query: { settle_status: SettleFilter.all } },
    { name: '已结算', query: { settle_status: SettleFilter.settled } },
    { name: '未结算', query: { settle_status: SettleFilter.unsettled } },
  ],
  list: performanceDividendApi.getPerformanceList,
  limit: 20,
  // The second argument is the list's reply, which holds the names of the awards.
  row: (dividend, names) => {
    const isSettled = dividend.is_settlement === 1
    // An unsettled period shows no award lines, even if the reply has details for it. A settled
    // one without details leaves them out too.
    const award = isSettled ? dividend.actual_award_detail : undefined
    return {
      title: `结算期数 ${dividend.settlement_period || '-'}`,
      status: { text: dividend.is_settlement_text || '-', tone: isSettled ? 'good' : 'waiting' },
      lines: {
        本期业绩: dividend.achievement_sum || '-',
        拥有权重: dividend.weight || '-',
        ...(award && {
          获得佣金: award.commission || '-',
          [`获得${names.score_mall_name || '积分'}`]: award.score || '-',
          [`获得${names.digital_mall_name || '数字币'}`]: award.digital || '-',
        }),
      },
    }
  },
})
