import {
  ApplyStatus,
  consumptionFissionApi,
  type FissionRecords,
  type RecordsQuery,
} from '@/routes/customAddons3/ConsumptionFission/api'
import { answer, refuse, slice, type Visit } from '../../engine'
import { dayMs, priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { demoPeople } from '../../stock/people/people'
import { perCent, sumOf, teamOrdersOf, teamWeeksOf } from '../../stock/people/teamOrders'
import { wallet } from '../../stock/money/wallet'

const folder = '/customAddons3/ConsumptionFission'
sample(`${folder}/index`, {}, { title: '消费裂变' })
sample(`${folder}/index`, {}, { as: 'newcomer' })
sample(`${folder}/toApply`, {}, { title: '身份申请' })
sample(`${folder}/toApply`, {}, { as: 'promoter' })
sample(`${folder}/applyPending`)
sample(`${folder}/applyPending`, { status: 1 })
sample(`${folder}/applyPending`, { status: 2, audit_remark: '凭证照片不清晰' })

// --- who is what ---
const identities = [
  { id: 1, name: '退役军人' },
  { id: 2, name: '军属' },
]

interface Application {
  identityId: number
  status: number
  remark?: string
}

const applications = slice(
  () =>
    new Map<number, Application>([
      [demoPeople.promoter.user_id, { identityId: 1, status: ApplyStatus.refused, remark: '凭证照片不清晰' }],
    ]),
)

answer(consumptionFissionApi.getIdentityList, () => ({ list: identities }))

answer(consumptionFissionApi.getApplyStatus, (_, visit) => {
  const application = visit.of(applications).get(visit.user.user_id)
  if (!application) return { has_apply: 0 }
  return { has_apply: 1, apply_info: { status: application.status, audit_remark: application.remark } }
})

answer(consumptionFissionApi.toApplyInfo, ({ identity_id, apply_images }, visit) => {
  const { id: identityId } = identities.find(({ id }) => id === Number(identity_id)) ?? refuse('请选择身份')
  const pictures: unknown = JSON.parse(apply_images)
  if (!Array.isArray(pictures) || !pictures.length) refuse('请上传凭证')
  const known = visit.of(applications)
  const { user_id } = visit.user
  if (known.get(user_id)?.status === ApplyStatus.waiting) refuse('您的申请正在审核中')
  const application: Application = { identityId, status: ApplyStatus.waiting }
  known.set(user_id, application)
  visit.mall.review(() => (application.status = ApplyStatus.approved))
  return null
})

// --- what it brings ---
const rewardOf = ({ cents }: { cents: number }) => perCent(cents, 5)

answer(consumptionFissionApi.getInfoData, (_, visit) => {
  const { user_id, level_name } = visit.user
  const application = visit.of(applications).get(user_id)
  const identity = application?.status === ApplyStatus.approved ? application.identityId : 0
  return {
    header: {
      identity_name: identities.find(({ id }) => id === identity)?.name,
      level_name,
      reward_balance: priceText(visit.of(wallet).holds(user_id, 'balance')),
      pending_reward_amount: priceText(
        sumOf(
          teamOrdersOf(visit).filter(({ isSettled }) => !isSettled),
          rewardOf,
        ),
      ),
      can_withdraw: 1,
      can_transfer: 1,
    },
    tabs: [
      { label: '奖励明细', key: 'reward', visible: 1 },
      { label: '权益分红', key: 'equity', visible: 1 },
      { label: '基金分红', key: 'fund', visible: 1 },
      { label: '业绩奖励', key: 'performance', visible: 1 },
    ],
  }
})

interface Earned {
  isSettled: boolean
  cents: number
}

/** The asked page of what has been earned, with what all of it comes to. */
function recordsOf<Source extends Earned, Row>(
  earned: readonly Source[],
  { settlement_status, ...page }: RecordsQuery,
  row: (source: Source, index: number) => Row,
): FissionRecords<Row> {
  const settled = earned.filter(({ isSettled }) => isSettled)
  const pending = earned.filter(({ isSettled }) => !isSettled)
  return {
    ...paged((settlement_status === 'settled' ? settled : pending).map(row), page),
    pending_count: pending.length,
    summary_cards: [
      { label: '累计奖励', value: priceText(sumOf(earned, rewardOf)) },
      { label: '已结算', value: priceText(sumOf(settled, rewardOf)) },
      { label: '待结算', value: priceText(sumOf(pending, rewardOf)) },
    ],
  }
}

const secondsOf = (ms: number) => Math.floor(ms / 1000)

const kinds = [
  { reward_type: 1, reward_type_text: '直推奖励' },
  { reward_type: 2, reward_type_text: '间推奖励' },
  { reward_type: 3, reward_type_text: '级差奖励', reward_ratio_text: '5%' },
]

answer(consumptionFissionApi.getRewardList, (query, visit) =>
  recordsOf(teamOrdersOf(visit), query, (order, index) => ({
    reward_type: 1,
    ...kinds[index % kinds.length],
    reward_amount: priceText(rewardOf(order)),
    order_no: order.no,
    pay_amount: order.price,
    grant_time: order.isSettled ? secondsOf(order.settlesAt) : undefined,
  })),
)

answer(consumptionFissionApi.getEquityList, (query, visit) =>
  recordsOf(
    teamOrdersOf(visit).filter((_, index) => index % 3 === 0),
    query,
    (order) => ({
      income_reward: priceText(rewardOf(order)),
      order_no: order.no,
      grant_at: order.isSettled ? secondsOf(order.settlesAt) : undefined,
    }),
  ),
)

const weeksOf = (visit: Visit) => teamWeeksOf(visit).filter(({ cents }) => cents > 0)

answer(consumptionFissionApi.getFundList, (query, visit) =>
  recordsOf(weeksOf(visit), query, (week) => ({
    period_no: `2026-${week.no}`,
    reward_amount: priceText(rewardOf(week)),
    participant_identity_name: '退役军人',
    participant_count: 100 + week.no,
    distribute_at: week.isSettled ? secondsOf(week.endsAt + dayMs) : undefined,
  })),
)

answer(consumptionFissionApi.getPerformanceList, (query, visit) =>
  recordsOf(weeksOf(visit), query, (week) => ({
    period_no: `2026-${week.no}`,
    reward_amount: priceText(rewardOf(week)),
    total_performance: week.price,
    reward_ratio_text: '5%',
    grant_time: week.isSettled ? secondsOf(week.endsAt) : undefined,
  })),
)
