import { h, type Component } from 'vue'
import { checkMobile } from '@/modules/form/checks'
import type { Fields } from '@/modules/form/useForm'
import { AgentLevel, type AgentApplication, type LevelCount } from '@/utils/api/records/regionAgent'
import type { AgencyRegions } from '@/utils/api/regionAgents'
import AgentRegionField from './AgentRegionField.vue'

/** A chosen region, with the level that it was chosen for. Ids are 0 where nothing is chosen. */
export interface AgentPlace {
  level: number
  address: string
  province_id: number
  city_id: number
  district_id: number
  town: string
  town_id: number
  community: string
  community_id: number
}

/** What somebody fills in to become an agent. */
export interface AgentForm {
  realname: string
  mobile: string
  level: number | ''
  place: AgentPlace | null
  marks: string
}

type Levels = readonly Pick<LevelCount, 'level' | 'name'>[]

/** The form as it is first seen; a level that isn't offered counts as none. */
export function agentForm(
  levels: Levels,
  known: Partial<Record<'realname' | 'mobile' | 'level', unknown>> = {},
) {
  const text = (value: unknown) =>
    typeof value === 'string' || typeof value === 'number' ? String(value) : ''
  const level = levels.find((one) => one.level === Number(known.level))?.level ?? ''
  return {
    realname: text(known.realname),
    mobile: text(known.mobile),
    level,
    place: null,
    marks: '',
  } as AgentForm
}

/** One for each level, so that the wheels begin anew with another one. */
export const regionFields = (calls?: AgencyRegions): Record<number, Component> =>
  Object.fromEntries(
    Object.values(AgentLevel).map((level) => [
      level,
      (props: { modelValue: AgentPlace | null }) => h(AgentRegionField, { ...props, level, calls }),
    ]),
  )
const usualRegions = regionFields()

function placeProblem(place: AgentPlace | null, level: number | '') {
  const isOfLevel = place && place.level === level
  if (!isOfLevel) return '请选择代理区域'
  if (level === AgentLevel.province || level === AgentLevel.area) return undefined
  if (!place.city_id || (level !== AgentLevel.city && !place.district_id)) return '请选择代理区域'
  if (level >= AgentLevel.town && !place.town_id) return '请选择乡镇'
  return level === AgentLevel.community && !place.community_id ? '请选择小区' : undefined
}

export const agentFields = (
  levels: Levels,
  { level }: AgentForm,
  regions = usualRegions,
): Fields<AgentForm> => [
  {
    name: 'realname',
    kind: 'text',
    label: '真实姓名',
    placeholder: '请输入真实姓名',
    required: '请输入真实姓名',
    maxlength: 20,
  },
  {
    name: 'mobile',
    kind: 'mobile',
    label: '联系电话',
    placeholder: '请输入电话号码',
    required: '请输入电话号码',
    check: checkMobile('请输入正确的电话号码'),
  },
  {
    name: 'level',
    kind: 'select',
    label: '代理身份',
    placeholder: '请选择代理身份',
    required: '请选择代理身份',
    options: levels.map((one) => ({ text: one.name, value: one.level })),
  },
  level !== '' && {
    name: 'place',
    kind: 'own',
    label: '代理区域',
    required: '请选择代理区域',
    check: (place) => placeProblem(place, level),
    component: regions[level],
  },
  { name: 'marks', kind: 'textarea', label: '备注', placeholder: '请输入备注', maxlength: 200 },
]

/** The filled form as the mall takes it. */
export function applicationOf({ realname, mobile, level, place, marks }: AgentForm): AgentApplication {
  const { province_id = '', city_id = '', district_id = '', town_id = 0, community_id = 0 } = place ?? {}
  return { realname, mobile, level, marks, province_id, city_id, district_id, town_id, community_id }
}
