/*
 * Draws the ledger of rewards from the overview's reply: a head with balance and buttons, and the
 * tabs that the mall offers. A tab's key picks one of the lists made here once, each pairing a
 * call with the way to draw its rows. Every list has the same choice between settled and pending
 * records, and its reply also feeds the summary panel.
 */
import { h } from 'vue'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { oneself } from '@/modules/records/recordParts'
import RecordPanel from '@/modules/records/RecordPanel.vue'
import type { LedgerList } from '@/modules/ledger/types'
import type { RecordContent } from '@/modules/records/types'
import type { CallOptions } from '@/utils/server/contract'
import { handleTime } from '@/utils/values/dates'
import { consumptionFissionApi, type FissionRecords, type RecordsQuery } from './api'

/**
 * The one reward type whose ratio gets a line, with "--" if the ratio is missing; for other types
 * the line's value is undefined.
 */
const RewardType = { byRatio: 3 } as const

/**
 * Builds a list from a call and its row. `Row` ties the two together, so a row can read only the
 * fields that its own call returns.
 */
function records<Row>(
  list: (query: RecordsQuery, options?: CallOptions) => Promise<FissionRecords<Row>>,
  row: (row: Row) => RecordContent,
) {
  // Built from the reply, so the count in the name follows the data: 3 gives 待结算(3), 0 or none
  // gives the bare name. Only the name varies, the query stays. Settled comes first and is what a
  // tab starts with.
  const settlement: LedgerList<RecordsQuery, FissionRecords<Row>>['filters'] = (_, { pending_count }) => [
    {
      kind: 'choice',
      title: '结算状态',
      options: [
        { name: '已结算', query: { settlement_status: 'settled' } },
        {
          name: pending_count ? `待结算(${pending_count})` : '待结算',
          query: { settlement_status: 'pending' },
        },
      ],
    },
  ]
  return ledgerList({ list, limit: 5, filters: settlement, row })
}

/**
 * A missing or empty amount reads "+0"; "8.00" reads "+8.00".
 */
const gained = (amount: string | number | undefined) => ({ text: `+${amount || 0}` })
const time = (moment: string | number | undefined) => handleTime(moment) || '--'

/**
 * The keys must equal the `key` of the tabs in the overview, or a tab won't find its list.
 */
const lists: Record<string, ReturnType<typeof records>> = {
  reward: records(consumptionFissionApi.getRewardList, (reward) => ({
    title: reward.reward_type_text || '--',
    amount: gained(reward.reward_amount),
    lines: {
      订单号: reward.order_no,
      实付金额: reward.pay_amount,
      奖励比例: reward.reward_type === RewardType.byRatio ? reward.reward_ratio_text || '--' : undefined,
      结算时间: time(reward.grant_time),
    },
  })),
  equity: records(consumptionFissionApi.getEquityList, (dividend) => ({
    title: '权益分红',
    amount: gained(dividend.income_reward),
    lines: { 订单号: dividend.order_no, 结算时间: time(dividend.grant_at) },
  })),
  fund: records(consumptionFissionApi.getFundList, (share) => ({
    title: `周期：${share.period_no || '--'}`,
    amount: gained(share.reward_amount),
    lines: {
      参与身份: share.participant_identity_name,
      参与人数: share.participant_count,
      结算时间: time(share.distribute_at || share.grant_at),
    },
  })),
  performance: records(consumptionFissionApi.getPerformanceList, (performance) => ({
    title: `周期：${performance.period_no || '--'}`,
    amount: gained(performance.reward_amount),
    lines: {
      结算业绩: performance.total_performance,
      奖励比例: performance.reward_ratio_text,
      结算时间: time(performance.grant_time),
    },
  })),
}

/** What the last reply says of all records. */
const summary = (_: object, { summary_cards: cards = [] }: Partial<FissionRecords<unknown>>) =>
  cards.length
    ? h(RecordPanel, {
        record: { figures: cards.map(({ label, value }) => ({ title: label, value: value || 0 })) },
      })
    : undefined

export default defineLedger({
  title: '消费裂变',
  info: consumptionFissionApi.getInfoData,
  // The header may be null: the balance then reads 0, neither button shows, and `header &&` leaves
  // the level out instead of writing "--" for it.
  head: ({ header }) => ({
    person: oneself(header?.identity_name, header && `等级：${header.level_name || '--'}`),
    main: { title: '当前奖励余额 (元)', value: header?.reward_balance || 0 },
    lines: [`待结算奖励金额：${header?.pending_reward_amount || 0}`],
    buttons: [
      ...(header?.can_withdraw
        ? [{ name: '提现', opens: '/plugins/pages/assets/withdraw/edit?from=2' }]
        : []),
      ...(header?.can_transfer
        ? [{ name: '转赠', opens: '/plugins/pages/assets/balance/transferMoney?modal_type=get_user' }]
        : []),
    ],
  }),
  // Keeps the order of the reply. When no tab is left, no list is asked for.
  tabs: ({ tabs = [] }) =>
    tabs.flatMap(({ label, key, visible }) => {
      // May be undefined in spite of the declared type, for a key that has no list here. Such a
      // tab is dropped like an invisible one.
      const own = lists[key]
      return visible && own ? [{ name: label, own, panel: summary }] : []
    }),
  reload: 'show',
})
