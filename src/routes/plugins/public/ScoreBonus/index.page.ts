import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf, signed } from '@/modules/records/recordParts'
import { scoreBonusApi, SettleMethod, settleCircles, type ScoreBonusState } from './api'
import ScoreStanding from './ScoreStanding.vue'

const hasCome = (member: Partial<ScoreBonusState>): member is ScoreBonusState => 'settle_method' in member

export default defineLedger({
  title: ({ title }) => title ?? '',
  info: scoreBonusApi.state,
  infoFirst: true,
  head: (member) => ({
    person: personOf(member, `下期结算日:${member.settle_date ?? ''}`),
    figures: [
      { title: '上期已结算', value: member.over_settle_bonus },
      ...(member.settle_method === SettleMethod.weight ? [{ title: '个人权重', value: member.weight }] : []),
      { title: '已结总金额', value: member.over_settle_bonus_total },
    ],
  }),
  panel: (member) => (hasCome(member) ? h(ScoreStanding, { member }) : undefined),
  caption: '分红记录',
  filters: [
    {
      kind: 'choice',
      title: '结算周期',
      placeholder: settleCircles[0],
      options: settleCircles.map((name, settle_circle) => ({ name, query: { settle_circle } })),
    },
    {
      kind: 'range',
      query: ({ startDate, endDate }) => (startDate ? { start: startDate, end: endDate } : {}),
    },
  ],
  list: scoreBonusApi.logs,
  limit: 10,
  key: ({ id }) => id,
  row: (log, _, { title }) => ({
    title,
    time: log.created_at_text,
    amount: signed(log.change_type, log.commission),
    note: `来源: ${log.settle_method_text ?? ''} (${log.bonus_circle_text ?? ''})`,
  }),
})
