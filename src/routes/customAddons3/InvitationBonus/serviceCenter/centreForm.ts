import type { RegionChoice } from '@/components/region/regions'
import type { FieldFor } from '@/modules/form/fieldTypes'
import { idCardPictures } from '@/modules/form/idCardPictures'
import type { ServiceCentreApplication, ServiceCentreRecord } from '../api'

/** What people fill in about a centre, its region as the picker gives it. */
export interface CentreForm extends Omit<
  ServiceCentreRecord,
  `${'province' | 'city' | 'area'}_${'id' | 'name'}`
> {
  region: RegionChoice | null
}

type Centre = Partial<ServiceCentreApplication>

function regionOf(centre: Centre): RegionChoice | null {
  const { province_name, province_id = '', city_name = '', city_id, area_name = '', area_id } = centre
  // Some cities have no districts.
  if (!province_name || !city_id) return null
  return {
    province: province_name,
    province_id,
    city: city_name,
    city_id,
    district: area_name,
    district_id: area_id || '',
    town: centre.town,
    town_id: centre.town_id,
    detail: '',
  }
}

/** The form as it begins: empty, or with what is known of a centre. */
export function formOf(centre: Centre): CentreForm {
  return {
    id: centre.id ?? 0,
    name: centre.name ?? '',
    region: regionOf(centre),
    address: centre.address ?? '',
    nickname: centre.nickname ?? '',
    // The server may have read a number.
    mobile: String(centre.mobile ?? ''),
    idcard: String(centre.idcard ?? ''),
    idcard_front: centre.idcard_front ?? '',
    idcard_back: centre.idcard_back ?? '',
    license_img: centre.license_img ?? '',
    user_license_img: centre.user_license_img ?? '',
    business_img: centre.business_img ?? [],
  }
}

/** The region's ids as the server takes them. */
export const regionIdsOf = ({ region }: CentreForm) => ({
  province_id: region?.province_id ?? ('' as const),
  city_id: region?.city_id ?? ('' as const),
  area_id: region?.district_id ?? ('' as const),
})

export const regionNamesOf = ({ region }: CentreForm) => ({
  province_name: region?.province,
  city_name: region?.city,
  area_name: region?.district,
})

/** What a page asks in its own way. */
interface Asked {
  name: string
  region: string
  towns?: boolean
  checkMobile?(mobile: string): string | undefined
  checkIdCard?(number: string): string | undefined
  removalText?: string
}

/** The fields in the order in which they are checked. */
export const centreFields = (asked: Asked): FieldFor<CentreForm>[] => [
  { name: 'name', kind: 'text', label: '服务中心名称', required: asked.name },
  { name: 'region', kind: 'region', label: '所在地区', required: asked.region, towns: asked.towns },
  { name: 'address', kind: 'textarea', label: '详细地址', required: '请输入详细地址' },
  { name: 'nickname', kind: 'text', label: '负责人姓名', required: '请输入姓名' },
  { name: 'mobile', kind: 'mobile', label: '联系方式', required: '请输入联系方式', check: asked.checkMobile },
  { name: 'idcard', kind: 'idCard', label: '身份证号', required: '请输入身份证号', check: asked.checkIdCard },
  ...idCardPictures,
  { name: 'license_img', kind: 'picture', label: '营业执照', required: '请上传营业执照正面' },
  {
    name: 'user_license_img',
    kind: 'picture',
    label: '法人手持营业执照',
    required: '请上传法人手持营业执照',
  },
  {
    name: 'business_img',
    kind: 'pictures',
    label: '营业场所照片',
    required: '请上传营业场所照片',
    removalText: asked.removalText,
  },
]
