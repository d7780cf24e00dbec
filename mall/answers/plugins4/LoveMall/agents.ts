/*
 * Covers two parts of a pet mall: a member's grade with their team, and applying to become an
 * agent. The team and the agents' members are fixed lists built when the module loads, while
 * applications are kept by user id and change. An application waits until the mall's review
 * approves it, and only then does the agent index show the region and members.
 */
import { ApplyStatus, loveMallApiMap, type AgentMember } from '@/routes/plugins4/LoveMall/api'
import type { QueryOf } from '@/utils/server/contract'
import { answer, refuse, slice } from '../../../engine'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { petPackages } from '../../../stock/orders/petPackages'
import { demoPeople, friends, members } from '../../../stock/people/people'

const folder = '/plugins4/LoveMall'
sample(`${folder}/grade`)
sample(`${folder}/agent-admin`)
sample(`${folder}/agent-admin`, {}, { as: 'newcomer' })
sample(`${folder}/agent-admin`, {}, { as: 'promoter' })
sample(`${folder}/canapply-agent-list`, {}, { as: 'newcomer' })
sample(`${folder}/apply-agent`, { id: 1, diy_name: '区域代理' }, { as: 'newcomer' })
sample(`${folder}/apply-agent`, { id: 1, diy_name: '区域代理' })

// --- grades ---

const levels = ['普通宠主', '铜牌宠主', '银牌宠主', '金牌宠主']

/**
 * Values fall with the place in the list: index 4 gets levels[2], 5 invitations and an activation
 * of 340. Three members share each level, highest first, up to index 11.
 */
const team = members.map(({ id, mobile }, index) => ({
  mobile,
  user_id: id,
  // Who has only looked around has no level yet.
  level_name: index < 12 ? levels[3 - Math.floor(index / 3)] : undefined,
  invite_num: Math.max(0, 9 - index),
  ad_status: index % 3 === 1 ? 0 : 1,
  activation: Math.max(0, 480 - index * 35),
}))
/**
 * Adds up any part of the team, so the grade can ask for the whole and for the rest without its
 * first member.
 */
const activityOf = (rows: typeof team) => rows.reduce((sum, { activation }) => sum + activation, 0)

answer(loveMallApiMap.gradeInfo, (_, visit) => {
  const { avatar_url, nickname, user_id } = visit.user
  // The member's own activation comes from the packages they hold, unlike the team's, which is the
  // same for each visitor.
  const held = visit.of(petPackages).of(visit)
  return {
    avatar_url,
    nickname,
    user_id,
    level_name: levels[2],
    activation: held.reduce((sum, { goods, num }) => sum + goods.activity * num, 0),
    team_activation: activityOf(team),
    samll_activation: activityOf(team.slice(1)),
  }
})

answer(loveMallApiMap.friendList, ({ keyword = '', ...page }) => {
  // Matches any part of the mobile but only a whole user id. An empty keyword is part of every
  // mobile and so finds everybody.
  const found = team.filter(({ mobile, user_id }) => mobile.includes(keyword) || String(user_id) === keyword)
  return { list: paged(found, page).list }
})

// --- agents ---

const kinds = [
  { id: 1, diy_name: '区域代理' },
  { id: 2, diy_name: '城市合伙人' },
]

/**
 * One application for each user, with the form as it was sent. The reason is there only after a
 * refusal.
 */
interface Agency {
  status: number
  form: QueryOf<typeof loveMallApiMap.agentApply>
  reason?: string
}

/** A promoter is an agent, the shopper was refused, and the newcomer has never applied. */
const agencies = slice(() => {
  const place = { province: '浙江省', city: '杭州市', district: '西湖区', note: '' }
  return new Map<number, Agency>([
    [
      demoPeople.promoter.user_id,
      {
        status: ApplyStatus.approved,
        form: { ...place, id: 2, name: '周启航', mobile: demoPeople.promoter.mobile },
      },
    ],
    [
      demoPeople.shopper.user_id,
      {
        status: ApplyStatus.refused,
        form: { ...place, id: 1, name: '林小满', mobile: demoPeople.shopper.mobile },
        reason: '该区域已有代理',
      },
    ],
  ])
})

/**
 * Weights run 1, 2, 3, 4 and start again. Of the first five friends, those at an even index have
 * two packages and those at an odd one have one.
 */
const teamMembers: AgentMember[] = friends.map(({ id, nickname, avatar_url, mobile }, index) => ({
  user_id: id,
  user_name: nickname,
  avatar_url,
  mobile,
  weight: (index % 4) + 1,
  petInfo: index < 5 ? ['萌芽生态包×2', '青叶生态包×1'].slice(0, 2 - (index % 2)) : undefined,
}))

/**
 * Somebody who never applied gets the status none and no applyInfo.
 */
function standingOf(agency: Agency | undefined) {
  if (!agency) return { status: ApplyStatus.none }
  const { status, reason, form } = agency
  return { status, applyInfo: { name: form.name, mobile: form.mobile, note: form.note, reason } }
}

answer(loveMallApiMap.agentIndex, (_, visit) => {
  const { user } = visit
  const agency = visit.of(agencies).get(user.user_id)
  // Anyone not approved gets just their status and, if refused, the reason. Past this point the
  // agency is known to exist, so its form can be read.
  if (agency?.status !== ApplyStatus.approved)
    return { status: agency?.status ?? ApplyStatus.none, reason: agency?.reason }
  const { province, city, district, id } = agency.form
  return {
    status: agency.status,
    result: {
      avatar_url: user.avatar_url,
      mobile: user.mobile,
      user_id: user.user_id,
      regionInfo: { province, city, district },
      weight: id,
      parentCount: teamMembers.filter(({ weight }) => weight === 2).length,
      teamCount: teamMembers.length,
    },
    list: { list: teamMembers },
  }
})

answer(loveMallApiMap.agentKinds, () => ({ list: kinds }))

answer(loveMallApiMap.agentStanding, ({ id }, visit) => {
  // An unknown kind is refused before the standing is looked up. The standing itself belongs to
  // the user, whichever kind is asked about.
  const kind = kinds.find((one) => one.id === id) ?? refuse('代理类型不存在')
  return {
    ...standingOf(visit.of(agencies).get(visit.user.user_id)),
    agreement: `<p>${kind.diy_name}应在所选区域内开展推广，遵守商城的各项规则。</p><p>审核通过后即享有代理权益。</p>`,
  }
})

answer(loveMallApiMap.agentApply, (form, visit) => {
  const all = visit.of(agencies)
  // No application counts as none. That and a refusal both let the user apply, while a waiting or
  // approved application blocks another.
  const { status = ApplyStatus.none } = all.get(visit.user.user_id) ?? {}
  if (status === ApplyStatus.waiting || status === ApplyStatus.approved) refuse('您已提交过申请')
  if (!form.name || !form.mobile || !form.province) refuse('请填写完整的申请信息')
  const agency: Agency = { status: ApplyStatus.waiting, form }
  // Replaces a refused application, and its reason goes with it.
  all.set(visit.user.user_id, agency)
  // The callback changes the very object stored in the map, so later calls see the approval. It
  // can't have been replaced meanwhile, because a waiting application blocks a new one.
  visit.mall.review(() => (agency.status = ApplyStatus.approved))
  return null
})
