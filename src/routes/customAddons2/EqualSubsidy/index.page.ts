/*
 * Shows a member's subsidies as a ledger: six totals on top, and below them the records, 20 to a
 * page, under tabs for all, settled and unsettled ones. Each tab only changes the `settle_status`
 * that the list is asked with.
 */
import { handleTime } from '@/utils/values/dates'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { equalSubsidyApi, SettleFilter } from './api'

export default defineLedger({
  title: '平级补贴',
  info: equalSubsidyApi.getEqualInfo,
  infoFirst: 'reply',
  head: (info) => ({
    figures: [
      { title: '已结算收入(元)', value: info.total_commission },
      { title: '已结算积分', value: info.total_score },
      { title: '已结算数字币', value: info.total_digital },
      { title: '未结算收入(元)', value: info.total_unsettle_commission },
      { title: '未结算积分', value: info.total_unsettle_score },
      { title: '未结算数字币', value: info.total_unsettle_digital },
    ],
  }),
  tabs: [
    { name: '全部', query: { settle_status: SettleFilter.all } },
    { name: '已结算', query: { settle_status: SettleFilter.settled } },
    { name: '未结算', query: { settle_status: SettleFilter.unsettled } },
  ],
  list: equalSubsidyApi.getEqualList,
  limit: 20,
  // The colour depends on the record's code, where 0 is waiting and anything else good, and not on
  // the mall's text. Empty values fall back to 0 in the lines, and to a dash for order number and
  // status.
  row: (subsidy) => ({
    title: `订单编号：${subsidy.order_no || '-'}`,
    time: handleTime(subsidy.created_at),
    status: { text: subsidy.settle_status_text || '-', tone: subsidy.settle_status ? 'good' : 'waiting' },
    lines: {
      奖励佣金: subsidy.commission || 0,
      奖励积分: subsidy.score || 0,
      奖励数字币: subsidy.digital || 0,
      奖励等级: subsidy.reward_type_text || 0,
      奖励来源: subsidy.source_text || 0,
    },
  }),
})
