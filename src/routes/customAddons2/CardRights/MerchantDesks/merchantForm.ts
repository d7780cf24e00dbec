import { checkMobile } from '@/modules/form/checks'
import type { Fields } from '@/modules/form/useForm'
import type { Place } from '@/platform/map'
import type { MerchantEntryForm } from '../records'
import PhoneNumbers from './PhoneNumbers.vue'

type Point = 'address' | 'longitude' | 'latitude'
type Hours = 'business_time_start' | 'business_time_end'

/** An application as its form edits it: the place is one answer, and so are the hours. */
interface MerchantForm extends Omit<MerchantEntryForm, Point | Hours | 'banner_pic'> {
  place: Place | null
  hours: string
  pictures: string[]
}

/** What the form begins with: what was sent before, or nothing. The code of that time no longer counts. */
export function merchantForm(sent: Partial<MerchantEntryForm>, isLicense: string): MerchantForm {
  const { id = 0, storetype = '', merchant_name = '', detail_address = '', merchant_desc = '' } = sent
  const { merchant_owner = '', merchant_mobile = '', logo_img = '', license_img = '' } = sent
  const { address, longitude, latitude, merchant_phone, banner_pic } = sent
  const { business_time_start: opens, business_time_end: closes } = sent
  return {
    id,
    isLicense,
    merchant_owner,
    merchant_mobile: String(merchant_mobile),
    vcode: '',
    storetype,
    merchant_name,
    place: address ? { name: '', address, longitude: Number(longitude), latitude: Number(latitude) } : null,
    detail_address,
    merchant_desc,
    logo_img,
    license_img,
    pictures: banner_pic ? banner_pic.split(',') : [],
    merchant_phone: merchant_phone?.length ? merchant_phone : [''],
    hours: opens && closes ? `${opens}~${closes}` : '',
  }
}

/** The same as the server takes it. */
export function merchantApplication({
  place,
  hours,
  pictures,
  merchant_phone,
  ...same
}: MerchantForm): MerchantEntryForm {
  const [business_time_start = '', business_time_end = ''] = hours.split('~')
  return {
    ...same,
    address: place?.address || place?.name || '',
    longitude: String(place?.longitude || ''),
    latitude: String(place?.latitude || ''),
    banner_pic: pictures.join(','),
    merchant_phone: merchant_phone.map((phone) => phone.trim()).filter(Boolean),
    business_time_start,
    business_time_end,
  }
}

const picture = { maxBytes: 500 * 1024, tooBigText: '上传图片不能超出500kb' }

export const storeFields = ({ isLicense }: MerchantForm): Fields<MerchantForm> => [
  { name: 'merchant_name', kind: 'text', label: '店铺名称', required: '请输入店铺名称', maxlength: 30 },
  { name: 'storetype', kind: 'text', label: '店铺类型', placeholder: '如：美容护理', maxlength: 20 },
  { name: 'logo_img', kind: 'picture', label: '店铺logo', required: '请上传logo', ...picture },
  isLicense === '1' && {
    name: 'license_img',
    kind: 'picture',
    label: '营业执照',
    required: '请上传营业执照',
    ...picture,
  },
  { name: 'pictures', kind: 'pictures', label: '店铺图片', limit: 6, ...picture },
  { name: 'place', kind: 'place', label: '店铺位置', required: '请选择店铺位置' },
  { name: 'detail_address', kind: 'text', label: '详细地址', placeholder: '楼层、门牌号等', maxlength: 100 },
  {
    name: 'merchant_phone',
    kind: 'own',
    label: '联系电话',
    component: PhoneNumbers,
    required: '请输入联系电话',
    check: (phones) => (phones.some((phone) => phone.trim()) ? undefined : '请输入联系电话'),
  },
  { name: 'hours', kind: 'timeRange', label: '营业时间', required: '请选择营业时间' },
  { name: 'merchant_desc', kind: 'textarea', label: '店铺简介', maxlength: 200 },
]

export const managerFields = ({ merchant_mobile }: MerchantForm): Fields<MerchantForm> => [
  {
    name: 'merchant_owner',
    kind: 'text',
    label: '店长姓名',
    placeholder: '请输入店长真实姓名',
    required: '请输入店长真实姓名',
    maxlength: 50,
  },
  {
    name: 'merchant_mobile',
    kind: 'mobile',
    label: '手机号',
    required: '请输入手机号',
    check: checkMobile(),
  },
  {
    name: 'vcode',
    kind: 'code',
    label: '验证码',
    required: '请输入验证码',
    button: { mobile: merchant_mobile },
  },
]
