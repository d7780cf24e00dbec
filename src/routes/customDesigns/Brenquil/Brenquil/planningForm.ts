import { pathTo, treeOfBranches } from '@/components/region/regions'
import { optionsFrom } from '@/modules/form/optionsFrom'
import type { Fields } from '@/modules/form/useForm'
import { addonCalls } from '@/utils/api/addons'
import type { DataOf } from '@/utils/server/contract'
import { reportFailure } from '@/utils/server/failure'
import { handleTime } from '@/utils/values/dates'
import type { datingApi } from '../api'
import type { PlanningInfo } from '../members'
import EventRegionField from './EventRegionField.vue'

export type PlanningOptions = Partial<DataOf<typeof datingApi.planning>['config']>

export interface EventRegion {
  address: string
  province_id: number | string
  city_id: number | string
}

const cityLevel = 2

/** A stored record knows its region by numbers alone. */
export async function storedRegion({ province_id, city_id }: PlanningInfo): Promise<EventRegion | null> {
  if (!province_id || !city_id) return null
  try {
    const provinces = await addonCalls.areaAgent.getDistrictList({ level: cityLevel })
    const path = pathTo(treeOfBranches(provinces ?? [], cityLevel), Number(city_id))
    return { address: path.map(({ name }) => name).join(' '), province_id, city_id }
  } catch (failure) {
    reportFailure(failure)
    return { address: '', province_id, city_id }
  }
}

export const emptyPlanning = {
  nickname: '',
  mobile: '',
  region: null as EventRegion | null,
  event_type: '',
  event_time: '',
  event_scale: '',
  budget: '',
  is_need_service: '',
}

/** Who hasn't said wants no service. */
export const noService = ({ is_need_service }: PlanningOptions) =>
  optionsFrom(is_need_service).find(({ text }) => text === '否')?.value ?? ''

const mobileLength = 11

export function planningFields({
  event_type,
  scale,
  is_need_service,
}: PlanningOptions): Fields<typeof emptyPlanning> {
  return [
    { name: 'nickname', kind: 'text', label: '姓名', required: '请填写姓名' },
    {
      name: 'mobile',
      kind: 'mobile',
      label: '联系方式',
      required: '请填写手机号',
      check: ({ length }) => (length === mobileLength ? undefined : '请填写正确的手机号'),
    },
    {
      name: 'region',
      kind: 'own',
      label: '所属区域',
      required: '请选择所属区域',
      component: EventRegionField,
    },
    {
      name: 'event_type',
      kind: 'select',
      label: '喜事类型',
      required: '请选择喜事类型',
      options: optionsFrom(event_type),
    },
    {
      name: 'event_time',
      kind: 'date',
      label: '喜事时间',
      required: '请选择喜事时间',
      minDate: handleTime(new Date(), 'YYYY-01-01'),
    },
    {
      name: 'event_scale',
      kind: 'select',
      label: '喜事规模',
      required: '请选择喜事规模',
      options: optionsFrom(scale),
    },
    { name: 'budget', kind: 'number', label: '喜事预算', required: '请填写喜事预算', unit: '元' },
    {
      name: 'is_need_service',
      kind: 'select',
      label: '是否需要策划服务',
      options: optionsFrom(is_need_service),
    },
  ]
}
