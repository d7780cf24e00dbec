import { agentLevels } from '@/editions/regionAgents/levels'
import { addonCalls } from '@/utils/api/addons'
import {
  AgentLevel,
  ApplicationState,
  type AgentRegion,
  type LevelCount,
  type SubAgents,
  type SubAgentsQuery,
} from '@/utils/api/records/regionAgent'
import { answer, type Visit } from '../engine'
import { dayMs, priceText, timeText } from '../engine/format'
import { paged } from '../engine/paging'
import { sample } from '../engine/samples'
import { addressOf, levelNames, regionAgents, type RegionAgents } from '../stock/people/regionAgents'
import { communitiesOf, regions, townsOf } from '../stock/regions'
import { perCent, sumOf, teamOrdersOf, type TeamOrder } from '../stock/people/teamOrders'
import { branchesOf } from './regions'

const states = {
  waiting: ApplicationState.waiting,
  approved: ApplicationState.approved,
  refused: ApplicationState.refused,
}
const districtFee = '500.00'

/** What the agent of a region earns by an order, in cents. */
export const regionShare = ({ cents }: TeamOrder) => perCent(cents, 3)

export const regionOrdersOf = (agents: RegionAgents, visit: Visit) =>
  agents.agenciesOf(visit.user.user_id).length ? teamOrdersOf(visit) : []

export function standingOf(agents: RegionAgents, { user }: Visit) {
  return {
    is_area_agent: agents.agenciesOf(user.user_id).length ? 1 : 0,
    is_apply: agents.applicationsOf(user.user_id).length ? 1 : 0,
  }
}

/** Regions of one level, each with its agents. */
export const withAgents = (
  agents: RegionAgents,
  level: number,
  places: readonly { id: number; name: string }[],
): AgentRegion[] =>
  places.map(({ id, name }) => ({
    id,
    name,
    level,
    agent_list: agents
      .at(level, id)
      .map(({ agent: { avatar_url, nickname } }) => ({ user: { avatar_url, nickname } })),
  }))

export function regionsBelow(agents: RegionAgents, parentId: number) {
  const level = (regions.find(({ id }) => id === parentId)?.level ?? 0) + 1
  const below = regions.filter(({ parent_id }) => parent_id === parentId)
  return withAgents(agents, level, below)
}

export const communities = (townId: number) =>
  communitiesOf(townId).map(({ id, community_name }) => ({ id, name: community_name }))

export function subAgents(
  agents: RegionAgents,
  levels: readonly LevelCount[],
  { level, ...page }: SubAgentsQuery,
  { user }: Visit,
): SubAgents {
  return {
    ...paged(
      agents.below(user.user_id, level).map((agency) => {
        const { user_id, avatar_url, nickname, mobile } = agency.agent
        return { user_id, user: { avatar_url, nickname, mobile }, address: addressOf(agency) }
      }),
      page,
    ),
    area_agents: levels.map((one) => ({ ...one, counts: agents.below(user.user_id, one.level).length })),
  }
}

const addons = [
  { key: 'area', calls: addonCalls.area, folder: '/plugins/area', name: '区域代理' },
  { key: 'areaAgent', calls: addonCalls.areaAgent, folder: '/customAddons4/AreaAgent', name: '城市代理' },
] as const

for (const { key, calls, folder, name } of addons) {
  sample(`${folder}/index`, {}, { as: 'promoter', title: `${name}中心` })
  // Who was refused is led to the applications, who never applied to the regions.
  sample(`${folder}/index`)
  sample(`${folder}/index`, {}, { as: 'newcomer' })
  sample(`${folder}/my-area`, {}, { as: 'newcomer' })
  sample(`${folder}/apply`, {}, { as: 'newcomer' })
  sample(`${folder}/audit-list`)
  sample(`${folder}/audit-list`, {}, { as: 'promoter' })
  sample(`${folder}/dividend-rights`, {}, { as: 'promoter' })
  sample(`${folder}/my-agent`, {}, { as: 'promoter' })

  const agentsOf = (visit: Visit) => visit.of(regionAgents)[key]

  answer(calls.isAreaAgent, (_, visit) => standingOf(agentsOf(visit), visit))
  answer(calls.center, (_, visit) => {
    const agents = agentsOf(visit)
    const orders = regionOrdersOf(agents, visit)
    const yesterday = orders.filter(({ at }) => at > visit.now - dayMs)
    return {
      arrangeConfig: [
        { title: '我的代理', is_show: 1, url: `${folder}/my-agent`, icon: '/static/icon/team.svg' },
        { title: '代理身份', is_show: 1, url: `${folder}/dividend-rights`, icon: '/static/icon/gift.svg' },
        { title: '代理区域', is_show: 1, url: `${folder}/my-area`, icon: '/static/icon/shop.svg' },
      ],
      area_agent_list: agents.agenciesOf(visit.user.user_id).map((agency) => ({
        level_name: levelNames[Number(agency.form.level)] ?? '',
        address: addressOf(agency),
      })),
      yesterday_price: priceText(sumOf(yesterday, regionShare)),
      total_price: priceText(sumOf(orders, regionShare)),
      area_agents: agentLevels.map(({ level, name }) => ({ name, counts: agents.ofLevel(level).length })),
      btnsConfig: [{ is_show: 1 }],
      is_enable_apply: 1,
      level_4_info_is_show: 1,
    }
  })
  answer(calls.logList, ({ list_type, ...page }, visit) => {
    const isSettled = list_type === 2
    const orders = regionOrdersOf(agentsOf(visit), visit).filter((order) => order.isSettled === isSettled)
    return paged(
      orders.map((order) => ({
        avatar_url: order.buyer.avatar_url,
        nickname: order.buyer.nickname,
        user_id: order.buyer.id,
        goods_name: order.goods_name,
        goods_price: order.price,
        order_no: order.no,
        change_type: 'add',
        change_num: priceText(regionShare(order)),
        created_at: order.seconds,
      })),
      page,
    )
  })

  answer(calls.getRegion, ({ parent_id }, visit) => regionsBelow(agentsOf(visit), Number(parent_id)))
  answer(calls.getDistrictList, () => branchesOf(0))
  answer(calls.getTownList, ({ district_id, type }, visit) => {
    const towns = townsOf(district_id)
    return type ? withAgents(agentsOf(visit), AgentLevel.town, towns) : towns
  })
  answer(calls.getCommunityList, ({ town_id }, visit) =>
    withAgents(agentsOf(visit), AgentLevel.community, communities(town_id)),
  )

  answer(calls.apply, (form, visit) => {
    agentsOf(visit).apply(visit.user, form)
    visit.msg = '申请已提交，请等待审核'
    return null
  })
  answer(calls.applyList, (page, visit) => {
    const agents = agentsOf(visit)
    return {
      ...paged(
        agents.applicationsOf(visit.user.user_id).map((agency) => ({
          realname: agency.form.realname,
          mobile: agency.form.mobile,
          level: Number(agency.form.level),
          address: addressOf(agency),
          created_at: timeText(agency.at),
          check_status: states[agents.stateOf(agency)],
          pay_price: districtFee,
          is_refund: Boolean(agency.refusedFor),
          refund_remark: agency.refusedFor,
          marks: agency.form.marks,
        })),
        page,
      ),
      level_map: levelNames,
      check_status: ['待审核', '已通过', '已驳回'],
    }
  })
  answer(calls.identityList, (page, visit) => ({
    ...paged(
      agentsOf(visit)
        .agenciesOf(visit.user.user_id)
        .map((agency) => ({
          level: Number(agency.form.level),
          address: addressOf(agency),
          created_at: timeText(agency.at),
        })),
      page,
    ),
    level_map: levelNames,
  }))
  answer(calls.childrenList, (query, visit) => subAgents(agentsOf(visit), agentLevels, query, visit))
}
