import { AgentLevel, type AgentApplication } from '@/utils/api/records/regionAgent'
import { refuse, slice, type Mall } from '../../engine'
import { dayMs } from '../../engine/format'
import { friends, people } from './people'
import { communitiesOf, regions, townsOf } from '../regions'

interface Agent {
  user_id: number
  nickname: string
  avatar_url: string
  mobile: string
}

export interface Agency {
  agent: Agent
  form: AgentApplication
  at: number
  /** Why the mall has said no. */
  refusedFor?: string
}

export const levelNames: Record<number, string> = {
  [AgentLevel.area]: '大区代理',
  [AgentLevel.province]: '省级代理',
  [AgentLevel.city]: '市级代理',
  [AgentLevel.district]: '区级代理',
  [AgentLevel.town]: '乡镇代理',
  [AgentLevel.community]: '小区代理',
}

const idKeys = {
  [AgentLevel.province]: 'province_id',
  [AgentLevel.city]: 'city_id',
  [AgentLevel.district]: 'district_id',
  [AgentLevel.town]: 'town_id',
  [AgentLevel.community]: 'community_id',
} as const

const idsOf = (form: AgentApplication) => Object.values(idKeys).map((key) => Number(form[key]) || 0)

/** The region of an application, in words. */
export function addressOf({ form }: Agency) {
  const [, , district = 0, town = 0, community = 0] = idsOf(form)
  const names = idsOf(form)
    .slice(0, 3)
    .map((id) => regions.find((region) => region.id === id)?.name)
  const townName = townsOf(district).find(({ id }) => id === town)?.name
  const communityName = communitiesOf(town).find(({ id }) => id === community)?.community_name
  return [...names, townName, communityName].filter(Boolean).join('')
}

const reviewMs = 60_000

/** Who is the agent of which region, and who would like to be. The mall says yes after a minute, unless it has said no. */
export class RegionAgents {
  private readonly all: Agency[] = []

  constructor(private readonly mall: Mall) {}

  private isGranted = ({ refusedFor, at }: Agency) => !refusedFor && this.mall.now() - at >= reviewMs

  stateOf(agency: Agency) {
    if (agency.refusedFor) return 'refused'
    return this.isGranted(agency) ? 'approved' : 'waiting'
  }

  /** Newest first. */
  applicationsOf(userId: number) {
    return this.all.filter(({ agent }) => agent.user_id === userId)
  }

  agenciesOf(userId: number) {
    return this.applicationsOf(userId).filter(this.isGranted)
  }

  ofLevel(level: number) {
    return this.all.filter((agency) => Number(agency.form.level) === level && this.isGranted(agency))
  }

  /** The agents of one region. */
  at(level: number, id: number) {
    const key = idKeys[level as keyof typeof idKeys]
    return this.ofLevel(level).filter(({ form }) => Number(form[key]) === id)
  }

  /** The agents of a level below the regions that somebody holds. */
  below(userId: number, level: number) {
    const held = this.agenciesOf(userId).map(({ form }) => idsOf(form).filter(Boolean))
    return this.ofLevel(level).filter(
      ({ agent, form }) =>
        agent.user_id !== userId && held.some((ids) => ids.every((id, place) => idsOf(form)[place] === id)),
    )
  }

  apply(agent: Agent, form: AgentApplication, further: Partial<Agency> = {}) {
    if (!form.realname || !form.mobile || !form.province_id) refuse('请填写完整的申请信息')
    const isWaiting = (agency: Agency) => this.stateOf(agency) === 'waiting'
    if (!further.at && this.applicationsOf(agent.user_id).some(isWaiting)) refuse('您的申请正在审核中')
    this.all.unshift({ agent, form, at: this.mall.now(), ...further })
  }
}

type Place = [province: string, city?: string, district?: string, town?: number, community?: number]

/** The form of who applied for a place; towns and communities are named by their order. */
function formFor([provinceName, cityName, districtName, town = 0, community = 0]: Place) {
  const idOf = (name: string | undefined) => regions.find((region) => region.name === name)?.id ?? 0
  const district_id = idOf(districtName)
  const town_id = town && district_id * 100 + town
  return {
    province_id: idOf(provinceName),
    city_id: idOf(cityName),
    district_id,
    town_id,
    community_id: community && town_id * 100 + community,
  }
}

/** Where friends of the shopper are agents. */
const places: Place[] = [
  ['浙江省'],
  ['浙江省', '杭州市'],
  ['浙江省', '杭州市', '余杭区'],
  ['浙江省', '杭州市', '西湖区', 1],
  ['浙江省', '杭州市', '西湖区', 3],
  ['浙江省', '杭州市', '西湖区', 1, 2],
  ['江苏省'],
]

/** A promoter holds a district; the shopper was refused, and the newcomer has never applied. */
function seeded(mall: Mall) {
  const agents = new RegionAgents(mall)
  const apply = (agent: Agent, place: Place, days: number, refusedFor?: string) =>
    agents.apply(
      agent,
      {
        ...formFor(place),
        realname: agent.nickname,
        mobile: agent.mobile,
        level: place.length,
        marks: refusedFor ? '资料不完整，请补充后重新申请' : '',
      },
      { at: mall.now() - days * dayMs, refusedFor },
    )
  friends.forEach(({ id, ...friend }, index) => {
    const place = places[index]
    if (place) apply({ user_id: id, ...friend }, place, 90 - index * 7)
  })
  const { all } = mall.of(people)
  const [shopper, , promoter] = all
  if (promoter) apply(promoter, ['浙江省', '杭州市', '西湖区'], 60)
  if (shopper) apply(shopper, ['浙江省', '杭州市', '拱墅区'], 3, '该区域暂不开放代理')
  return agents
}

/** Each add-on has agents of its own. */
export const regionAgents = slice((mall) => ({
  area: seeded(mall),
  areaAgent: seeded(mall),
  managers: seeded(mall),
}))
