/*
 * Answers the calls of the provider pages: totals, weekly cycles, the list of agents, the orders
 * behind a cycle's award, and the credentials handed in for a cycle. Money figures are derived
 * from team orders and customers on every call. The only state kept here is the proofs slice,
 * which both the cycle list and the credentials calls reach through proofOf. Submitting changes
 * the stored proof, so the cycle list then shows the new status and buttons.
 */
import { agentApi, ConfirmStatus, credentialsOf } from '@/routes/customAddons2/Agent/api'
import { answer, refuse, slice, type Visit } from '../../engine'
import { dayText, priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { customersOf, type Customer } from '../../stock/people/customers'
import { briefly } from '../../stock/people/people'
import { hasTeam, isIn, perCent, sumOf, teamOrdersOf, teamWeeksOf } from '../../stock/people/teamOrders'

const folder = '/customAddons2/Agent'
sample(`${folder}/index`, {}, { title: '服务商', as: 'promoter' })
sample(`${folder}/agentList`, {}, { as: 'promoter' })
sample(`${folder}/rewardSource`, { cycle_id: 51 }, { as: 'promoter' })
sample(`${folder}/uploadCredentials`, { cycle_id: 52, type: 'upload' }, { as: 'promoter' })
sample(`${folder}/uploadCredentials`, { cycle_id: 49, type: 'view' }, { as: 'promoter' })

/**
 * Takes anything with cents, so a week, an order or a bare sum can share the rate: 10,000 cents
 * give 300.
 */
const awardOf = ({ cents }: { cents: number }) => perCent(cents, 3)
const nextLevel = 5_000_000

/** What a provider has handed in for a cycle. */
interface Proof {
  status: number
  contract_pic: string[]
  office_pic: string[]
}

const statusTexts: Record<number, string> = {
  [ConfirmStatus.missing]: '待上传凭证',
  [ConfirmStatus.waiting]: '待审核',
  [ConfirmStatus.approved]: '已通过',
  [ConfirmStatus.refused]: '已拒绝',
}
const { missing, waiting, approved, refused } = ConfirmStatus

/** By the cycle's number, for who has changed theirs; the last ones stand in each state. */
const proofs = slice(() => new Map<string, Proof>())
/**
 * The order matters, as proofOf picks from it by distance from cycle 52.
 */
const latest = [missing, waiting, refused, approved]

function proofOf(visit: Visit, cycle: number): Proof {
  const key = `${visit.user.user_id}-${cycle}`
  // Cycle 52 reads index 0 and is missing, 51 is waiting, 50 refused and 49 approved. Any number
  // outside these four finds nothing and counts as approved.
  const status = latest[52 - cycle] ?? approved
  const isThere = status !== missing
  const proof = visit.of(proofs).get(key) ?? {
    status,
    contract_pic: isThere ? ['/static/certificate/contract.svg'] : [],
    office_pic: isThere ? ['/static/store/办公室.svg'] : [],
  }
  // Even a first read stores the proof, and callers get the stored object itself. The submit
  // answer relies on this: it changes the object without writing to the map again.
  visit.of(proofs).set(key, proof)
  return proof
}

answer(agentApi.getAgentData, (_, visit) => {
  if (!hasTeam(visit)) refuse('您还不是服务商')
  const { user_id: id, nickname, avatar_url } = visit.user
  const bought = sumOf(teamOrdersOf(visit), ({ cents }) => cents)
  return {
    id,
    nickname,
    avatar_url,
    level_name: '二星服务商',
    ratio: Math.min(100, (bought / nextLevel) * 100),
    total_team_upgrade: priceText(bought),
    next_level_team_upgrade: priceText(nextLevel),
    total_pipe_award: priceText(sumOf(teamOrdersOf(visit), awardOf)),
    total_self_pipe: priceText(perCent(bought, 40)),
    total_referral_upgrade: priceText(perCent(bought, 60)),
  }
})

answer(agentApi.getRecordList, (page, visit) => {
  // Someone without a team gets an empty page here, whereas the overview call refuses them.
  if (!hasTeam(visit)) return paged([], page)
  return paged(
    teamWeeksOf(visit).map((week) => {
      const { status } = proofOf(visit, week.no)
      return {
        cycle_id: week.no,
        cycle: { rank: week.no, created_at: dayText(week.startsAt), end_time: dayText(week.endsAt) },
        confirm_status: status,
        confirm_text: statusTexts[status] ?? '',
        total_pipe: week.price,
        total_pipe_award: priceText(awardOf(week)),
        refuse_desc: status === refused ? '办公图片不清晰，请重新拍摄' : '',
        up_btn: Number(status === missing || status === refused),
        show_btn: Number(status !== missing),
      }
    }),
    page,
  )
})

const boughtBy = ({ orders }: Customer) => sumOf(orders, ({ cents }) => cents)

answer(agentApi.getAgentList, ({ deep, date, ...page }, visit) => {
  const [from = '', to = ''] = date.split(',')
  // Days are compared as text, both ends included, so the sent dates must have the same form as
  // dayText gives. An empty date lets everybody through.
  const isAsked = ({ joinedAt }: Customer) => !date || (dayText(joinedAt) >= from && dayText(joinedAt) <= to)
  // The rank is the customer tier and is attached before the two tiers are merged, because the
  // sort by purchases mixes them.
  const members = ([1, 2] as const)
    .filter((rank) => deep === 'all' || Number(deep) === rank)
    .flatMap((rank) => customersOf(visit, rank).map((member) => ({ rank, member })))
    .filter(({ member }) => isAsked(member))
    .sort((one, other) => boughtBy(other.member) - boughtBy(one.member))
  return paged(
    members.map(({ rank, member }) => {
      const cents = boughtBy(member)
      return {
        rank,
        user: briefly(member),
        total_pipe_award: priceText(awardOf({ cents })),
        total_self_pipe: priceText(cents),
        total_team_pipe: priceText(cents),
        total_referral_upgrade: priceText(perCent(cents, 60)),
        total_team_upgrade: priceText(perCent(cents, 80)),
      }
    }),
    page,
  )
})

answer(agentApi.getawardList, ({ cycle_id, ...page }, visit) => {
  // The code below uses week as present, so refuse must not return.
  const week = teamWeeksOf(visit).find(({ no }) => no === cycle_id) ?? refuse('周期不存在')
  const orders = teamOrdersOf(visit).filter(isIn(week))
  const providers = customersOf(visit, 1)
  return paged(
    orders.map((order, index) => {
      // Providers are dealt out in turn: with three of them, the order at index 4 goes to index 1.
      // With none, the remainder is NaN, the lookup gives undefined and from_user stays undefined.
      const provider = providers[index % providers.length]
      return {
        order_no: order.no,
        order: { from_user: order.buyer },
        pay_time: order.seconds,
        goods_price: order.price,
        from_user: provider && {
          user_id: provider.id,
          nickname: provider.nickname,
          avatar_url: provider.avatar_url,
        },
        rank: 1 + (index % 2),
        settle_status: Number(order.isSettled),
        settle_text: order.status_text,
        money: priceText(awardOf(order)),
      }
    }),
    page,
  )
})

answer(agentApi.getCredentials, ({ cycle_id }, visit) => {
  const { contract_pic, office_pic } = proofOf(visit, cycle_id)
  return { contract_pic, office_pic, pic_num: 3, is_need_contract: 1 }
})

answer(credentialsOf(0).submit, ({ cycle_id, is_save, contract_pic, office_pic }, visit) => {
  const proof = proofOf(visit, cycle_id)
  // Only missing and refused proofs can be changed; once handed in, a proof is locked.
  if (proof.status === approved || proof.status === waiting) refuse('该周期凭证不能修改')
  // Saving a draft keeps the status, so the proof stays editable; a real submission moves it to
  // waiting.
  Object.assign(proof, { contract_pic, office_pic, status: is_save ? proof.status : waiting })
  // The callback holds the same object that the map stores, so the approval is visible to later
  // calls without another lookup.
  if (!is_save) visit.mall.review(() => (proof.status = approved))
  return null
})
