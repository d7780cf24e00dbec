import type { FieldFor } from '@/modules/form/fieldTypes'
import type { Place } from '@/platform/map'
import { mallApi } from '@/utils/api'
import { StoreStyle } from '@/utils/api/records/store'
import { storeAdmin } from '@/utils/session/backOffices'
import type { StoreConfig } from './api'

type Times = 'business_time_start' | 'business_time_end'
type Point = 'address' | 'latitude' | 'longitude'

/** The configuration as its form edits it: times and place are one answer each. */
export interface ConfigForm extends Omit<StoreConfig, Times | Point> {
  hours: string
  place: Place | null
}

const noConfig: StoreConfig = {
  store_name: '',
  c_id: '',
  shop_owner: '',
  store_desc: '',
  logo_img: '',
  store_background: '',
  bannar_pic: [],
  license_img: [],
  business_time_start: '',
  business_time_end: '',
  region: null,
  address: '',
  latitude: 0,
  longitude: 0,
  store_style: StoreStyle.rows,
  is_show_cashier: 0,
  is_hide_phone: 0,
}

/** A new store has said little of itself yet. */
export function formOf(config: Partial<StoreConfig>): ConfigForm {
  const {
    business_time_start: from,
    business_time_end: to,
    address,
    latitude,
    longitude,
    ...same
  } = { ...noConfig, ...config }
  return {
    ...same,
    hours: from && to ? `${from}~${to}` : '',
    place: address ? { name: '', address, latitude, longitude } : null,
  }
}

export function configOf({ hours, place, ...same }: ConfigForm): StoreConfig {
  const [business_time_start = '', business_time_end = ''] = hours.split('~')
  const { name = '', address = '', latitude = 0, longitude = 0 } = place ?? {}
  return { ...same, business_time_start, business_time_end, address: address || name, latitude, longitude }
}

interface ConfigTab {
  name: string
  fields: readonly FieldFor<ConfigForm>[]
}

export const configTabs = (
  categories: readonly { id: number; name: string }[] = [],
): readonly ConfigTab[] => [
  {
    name: '基本信息',
    fields: [
      { name: 'logo_img', kind: 'picture', label: '店铺logo', required: '请上传店铺logo' },
      { name: 'store_name', kind: 'text', label: '店铺名称', required: '请输入店铺名称', maxlength: 30 },
      {
        name: 'c_id',
        kind: 'select',
        label: '店铺分类',
        // A new mall may have none yet.
        required: categories.length ? '请选择店铺分类' : undefined,
        options: categories.map(({ id, name }) => ({ text: name, value: id })),
      },
      { name: 'shop_owner', kind: 'text', label: '联系人', required: '请输入联系人' },
      { name: 'store_desc', kind: 'textarea', label: '店铺简介', maxlength: 200 },
    ],
  },
  {
    name: '营业信息',
    fields: [
      { name: 'hours', kind: 'timeRange', label: '营业时间', required: '请选择营业时间' },
      {
        name: 'region',
        kind: 'region',
        label: '所在地区',
        required: '请选择所在地区',
        office: {
          url: mallApi.user.addressInfo.url,
          url1: mallApi.user.townList.url,
          officeRequest: storeAdmin.request,
        },
      },
      { name: 'place', kind: 'place', label: '店铺位置', required: '请选择店铺位置' },
      { name: 'is_show_cashier', kind: 'switch', label: '快捷买单' },
      { name: 'is_hide_phone', kind: 'switch', label: '隐藏联系电话' },
    ],
  },
  {
    name: '店铺形象',
    fields: [
      {
        name: 'store_style',
        kind: 'radio',
        label: '主页样式',
        options: [
          { text: '列表', value: StoreStyle.rows },
          { text: '标签页', value: StoreStyle.tabs },
        ],
      },
      { name: 'store_background', kind: 'picture', label: '背景图' },
      { name: 'bannar_pic', kind: 'pictures', label: '环境图片', limit: 6 },
      { name: 'license_img', kind: 'pictures', label: '营业执照', limit: 3 },
    ],
  },
]
