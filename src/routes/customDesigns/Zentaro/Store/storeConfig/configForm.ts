import type { FieldFor } from '@/modules/form/fieldTypes'
import type { Place } from '@/platform/map'
import { zentaroStaff } from '@/utils/session/backOffices'
import { clinicConfigApi, type ClinicConfig } from '../api'

/** The configuration as its form edits it: times and place are one answer each. */
export interface ConfigForm extends Omit<
  ClinicConfig,
  'business_time_start' | 'business_time_end' | 'address' | 'latitude' | 'longitude'
> {
  hours: string
  place: Place | null
}

/** A new clinic has said little of itself yet. */
export function formOf(config: Partial<ClinicConfig>): ConfigForm {
  const { business_time_start: from, business_time_end: to, address, latitude = 0, longitude = 0 } = config
  return {
    store_name: config.store_name ?? '',
    logo_img: config.logo_img ?? '',
    shop_owner: config.shop_owner ?? '',
    shop_mobile: config.shop_mobile ?? '',
    store_desc: config.store_desc ?? '',
    region: config.region ?? null,
    is_reserve: config.is_reserve ?? 1,
    pic_list: config.pic_list ?? [],
    license_img: config.license_img ?? [],
    hours: from && to ? `${from}~${to}` : '',
    place: address ? { name: '', address, latitude, longitude } : null,
  }
}

export function configOf({ hours, place, ...same }: ConfigForm): ClinicConfig {
  const [business_time_start = '', business_time_end = ''] = hours.split('~')
  const { name = '', address = '', latitude = 0, longitude = 0 } = place ?? {}
  return { ...same, business_time_start, business_time_end, address: address || name, latitude, longitude }
}

export const configTabs: readonly { name: string; fields: readonly FieldFor<ConfigForm>[] }[] = [
  {
    name: '基本信息',
    fields: [
      { name: 'logo_img', kind: 'picture', label: '门诊logo', required: '请上传门诊logo' },
      { name: 'store_name', kind: 'text', label: '门诊名称', required: '请输入门诊名称', maxlength: 30 },
      { name: 'shop_owner', kind: 'text', label: '联系人', required: '请输入联系人', maxlength: 20 },
      { name: 'shop_mobile', kind: 'text', label: '门诊电话', required: '请输入门诊电话', maxlength: 20 },
      { name: 'store_desc', kind: 'textarea', label: '门诊简介', maxlength: 200 },
    ],
  },
  {
    name: '接诊信息',
    fields: [
      { name: 'hours', kind: 'timeRange', label: '营业时间', required: '请选择营业时间' },
      {
        name: 'region',
        kind: 'region',
        label: '所在地区',
        required: '请选择所在地区',
        office: {
          url: clinicConfigApi.regions.url,
          url1: clinicConfigApi.towns.url,
          officeRequest: zentaroStaff.request,
        },
      },
      { name: 'place', kind: 'place', label: '门诊位置', required: '请选择门诊位置' },
      {
        name: 'is_reserve',
        kind: 'radio',
        label: '接受预约',
        options: [
          { text: '是', value: 1 },
          { text: '否', value: 0 },
        ],
      },
    ],
  },
  {
    name: '门诊形象',
    fields: [
      { name: 'pic_list', kind: 'pictures', label: '环境图片', limit: 6 },
      { name: 'license_img', kind: 'pictures', label: '执业许可', limit: 3 },
    ],
  },
]
