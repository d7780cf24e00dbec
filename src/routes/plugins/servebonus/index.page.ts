import { h } from 'vue'
import { membersOnly } from '@/modules/distribution/membership'
import { defineIncomeCentre, incomeTile } from '@/modules/ledger/defineIncomeCentre'
import { ledgerList } from '@/modules/ledger/defineLedger'
import EntryList from '@/modules/records/EntryList.vue'
import { filled, personOf, withUnit } from '@/modules/records/recordParts'
import RecordPanel from '@/modules/records/RecordPanel.vue'
import { dayText } from '@/utils/values/dates'
import { servebonusApi, type ServeBonusInfo } from './api'

const bonuses = ledgerList({
  list: servebonusApi.bonuses,
  limit: 10,
  row: (bonus) => ({
    lines: filled({
      订单编号: bonus.order_no,
      订单金额: withUnit(bonus.money),
      分红金额: { text: withUnit(bonus.commission), tone: 'good' },
      分红时间: bonus.created_at,
    }),
  }),
})

const periods = ledgerList({
  list: servebonusApi.periods,
  limit: 10,
  row: (period) => ({
    lines: {
      期数: period.period_num,
      本期个人补货业绩: period.amounts,
      本期等级补货业绩: period.amounts_num,
      本期结算分红金额: { text: period.commission, tone: 'good' },
      创建时间: [period.start_time, period.end_time].join('至'),
    },
  }),
})

/** Only where the programme sets a condition. */
const performance = ({ accumulation_condition, achievement_info: achieved }: Partial<ServeBonusInfo>) =>
  accumulation_condition === 1 && achieved
    ? h(RecordPanel, {
        record: {
          figures: [
            { title: '总业绩', value: achieved.total_price },
            { title: '本月业绩', value: achieved.month_price },
            { title: '上月业绩', value: achieved.last_month_price },
          ],
          lines: { 是否达加权平分业绩: achieved.month_achievement === 1 ? '是' : '否' },
        },
      })
    : undefined

export default defineIncomeCentre({
  title: '服务奖励',
  info: servebonusApi.info,
  infoFirst: true,
  gate: membersOnly,
  rights: 'servebonus',
  tiles: ({ commission }) => [incomeTile('累计分红', commission)],
  panel: (info) =>
    h('div', [
      performance(info),
      h(EntryList, { entries: [{ name: '所有粉丝', opens: '/plugins/servebonus/fans' }] }),
    ]),
  tabs: [
    { name: '分红记录', own: bonuses },
    {
      name: '补货业绩',
      own: periods,
      panel: ({ last_log: running }) =>
        running &&
        h(RecordPanel, {
          record: {
            figures: [
              { title: '本期个人补货业绩', value: running.amounts },
              { title: '本期等级补货业绩', value: running.amounts_num },
              { title: '本期分红金额', value: running.total_amounts_num },
            ],
          },
        }),
    },
    { name: '加权平分' },
  ],
  list: servebonusApi.shares,
  limit: 10,
  row: (share, _, member) => ({
    person: personOf(member),
    lines: {
      ...filled({
        团队业绩: withUnit(share.achievement),
        个人权重: share.weight,
        分红金额: { text: withUnit(share.commission), tone: 'good' },
      }),
      时间范围: `${dayText(share.start_time)}至${dayText(share.end_time)}`,
    },
  }),
})
