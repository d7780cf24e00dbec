import type { RegionChoice } from '@/components/region/regions'
import type { AnyField } from '@/modules/form/fieldTypes'
import type { Place } from '@/platform/map'
import { static_img_url } from '@/utils/mall/mall'
import type { ChannelStoreApplication, ChannelStoreStanding, ConfiguredRow } from './api'
import IdCardField from './IdCardField.vue'

export type IdCard = Pick<ChannelStoreApplication, 'id_card_front' | 'id_card_back'>

/** What people fill in. The mall's own rows stand beside it under their keys. */
interface ChannelStoreForm {
  idCard: IdCard
  business_license: string
  door_photo: string
  region: RegionChoice | null
  detail: string
  regionAddress: Place | null
  [row: string]: unknown
}

const regionKey = 'regionAddress'

/** The form as it begins: empty, or with what was sent before. */
export function formOf({ formItems = [], application }: ChannelStoreStanding): ChannelStoreForm {
  const sent: Partial<ChannelStoreApplication> = application ?? {}
  const { province, city = '', district = '', regionAddress, latitude = 0, longitude = 0 } = sent
  const noIds = { province_id: '', city_id: '', district_id: '' } as const
  return {
    ...Object.fromEntries(formItems.map(({ key }) => [key, sent[key] ?? ''])),
    idCard: { id_card_front: sent.id_card_front ?? '', id_card_back: sent.id_card_back ?? '' },
    business_license: sent.business_license ?? '',
    door_photo: sent.door_photo ?? '',
    region: province ? { province, city, district, ...noIds, detail: '' } : null,
    detail: sent.detail ?? '',
    regionAddress: regionAddress ? { name: '', address: regionAddress, latitude, longitude } : null,
  }
}

export function applicationOf(
  form: ChannelStoreForm,
  { formItems = [] }: ChannelStoreStanding,
): ChannelStoreApplication {
  const { idCard, business_license, door_photo, region, detail, regionAddress: place } = form
  return {
    ...Object.fromEntries(formItems.map(({ key }) => [key, String(form[key])])),
    ...idCard,
    business_license,
    door_photo,
    province: region?.province,
    city: region?.city,
    district: region?.district,
    detail,
    regionAddress: place?.address,
    // What was sent before may lie nowhere on the map.
    latitude: place?.latitude || undefined,
    longitude: place?.longitude || undefined,
  }
}

/** Any other input type is plain text. */
const kinds: Record<string, 'number' | 'mobile' | 'timeRange'> = {
  number: 'number',
  tel: 'mobile',
  'time-range': 'timeRange',
}

function rowField({ key: name, label, placeholder, type, maxlength, disabled }: ConfiguredRow): AnyField {
  if (name === regionKey) return { name, kind: 'place', label, placeholder, required: placeholder }
  const required = disabled ? undefined : placeholder
  return { name, kind: kinds[type] ?? 'text', label, placeholder, required, maxlength, disabled }
}

const manualAddress: AnyField[] = [
  { name: 'region', kind: 'region', label: '经营地址', placeholder: '省,市,区', required: '请选择经营地址' },
  {
    name: 'detail',
    kind: 'text',
    label: '经营详细地址',
    placeholder: '请输入经营详细地址',
    required: '请输入经营详细地址',
  },
]

const paper = (name: string, label: string, sample: string): AnyField => ({
  name,
  kind: 'picture',
  label,
  sample: static_img_url(`addons/ChannelStoreSupplement/${sample}.png`),
  text: `点击上传${label}`,
  required: `请上传${label}`,
})

/** The fields in the order in which they are checked. */
export function fieldsOf(
  { regionAddress }: ChannelStoreForm,
  { is_manual_address, formItems = [] }: ChannelStoreStanding,
): AnyField[] {
  // Where the store is comes first: the mall asks for the rest once it knows that.
  const rows = regionAddress ? formItems : formItems.filter(({ key }) => key === regionKey)
  return [
    {
      name: 'idCard',
      kind: 'own',
      component: IdCardField,
      label: '身份证图片',
      required: '请上传身份证图片',
      check: ({ id_card_front, id_card_back }: IdCard) => {
        if (!id_card_front) return '请上传身份证人像面'
        return id_card_back ? undefined : '请上传身份证国徽面'
      },
    },
    ...(is_manual_address === 1 ? manualAddress : rows.map(rowField)),
    paper('business_license', '营业执照', 'certificate/business'),
    paper('door_photo', '门头照片', 'default-store'),
  ]
}
