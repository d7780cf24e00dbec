import { h } from 'vue'
import { checkMobile } from '@/modules/form/checks'
import type { OwnField } from '@/modules/form/fieldTypes'
import type { Fields } from '@/modules/form/useForm'
import type { Place } from '@/platform/map'
import type { Recruitment, RecruitSettings, ShopApplication } from '@/utils/api/records/recruitment'
import ShopPlace from './ShopPlace.vue'

type Point = 'address' | 'longitude' | 'latitude'

/** An application as its form edits it: the place is one answer. */
export interface ShopForm extends Omit<ShopApplication, Point> {
  place: Place | null
}

/** What the form begins with: what was sent before, or nothing. The code of that time no longer counts. */
export function shopForm(sent: Partial<ShopApplication> = {}): ShopForm {
  const { id = 0, c_id = '', storetype = '', address = '', longitude, latitude } = sent
  const { shop_owner = '', shop_mobile = '', store_name = '', detail_address = '', store_desc = '' } = sent
  const { logo_img = '', license_img = '', store_background = '' } = sent
  const place = address
    ? { name: '', address, longitude: Number(longitude), latitude: Number(latitude) }
    : null
  return {
    id,
    c_id,
    storetype,
    place,
    detail_address,
    store_name,
    store_desc,
    logo_img,
    license_img,
    store_background,
    shop_owner,
    shop_mobile: String(shop_mobile),
    vcode: '',
  }
}

/** The kinds of shops that a mall takes in, and whether they need a licence. */
export type ShopTerms = Pick<Recruitment, 'categorys'> & {
  settings: Pick<RecruitSettings, 'upload_license_image'>
}

/** The same as the server takes it. */
export function shopApplication(
  { place, ...same }: ShopForm,
  { categorys = [] }: ShopTerms,
): ShopApplication {
  return {
    ...same,
    storetype: categorys.find(({ id }) => id === same.c_id)?.name ?? same.storetype,
    address: place?.address || place?.name || '',
    longitude: String(place?.longitude || ''),
    latitude: String(place?.latitude || ''),
  }
}

const picture = { kind: 'picture', maxBytes: 500 * 1024, tooBigText: '上传图片不能超出500kb' } as const

/** The field for a shop's place; who leaves the map without one is led to that page. */
export const placeField = (locationPage: string, required?: string): OwnField<Place | null, 'place'> => ({
  kind: 'own',
  name: 'place',
  required,
  component: (props: object) => h(ShopPlace, { ...props, locationPage }),
})

interface Words {
  /** What is applied for: "门店". */
  shop: string
  place: ReturnType<typeof placeField>
}

/** What is asked about the shop. */
export const shopFields = (
  { settings, categorys = [] }: ShopTerms,
  { shop, place }: Words,
): Fields<ShopForm> => [
  {
    name: 'store_name',
    kind: 'text',
    label: `${shop}名称`,
    placeholder: `请输入${shop}名称`,
    required: `${shop}名称不能为空`,
    maxlength: 30,
  },
  categorys.length > 0 && {
    name: 'c_id',
    kind: 'select',
    label: `${shop}分类`,
    placeholder: `请选择${shop}分类`,
    required: `请选择${shop}分类`,
    options: categorys.map(({ id, name }) => ({ text: name, value: id })),
  },
  { name: 'logo_img', label: `${shop}logo`, required: '请上传logo', ...picture },
  {
    name: 'license_img',
    label: '营业执照',
    required: settings.upload_license_image === 1 ? '请上传营业执照' : undefined,
    ...picture,
  },
  { name: 'store_background', label: '背景图', ...picture },
  { ...place, label: `${shop}位置` },
]

/** What else it says about itself. */
export const detailFields = ({ shop }: Pick<Words, 'shop'>): Fields<ShopForm> => [
  { name: 'detail_address', kind: 'text', label: '详细地址', placeholder: '楼层、门牌号等', maxlength: 100 },
  { name: 'store_desc', kind: 'textarea', label: `${shop}简介`, maxlength: 200 },
]

type Owner = Pick<ShopForm, 'shop_owner' | 'shop_mobile' | 'vcode'>

/** What is asked about who runs it. */
export const ownerFields = ({ shop_mobile }: Pick<Owner, 'shop_mobile'>): Fields<Owner> => [
  { name: 'shop_owner', kind: 'text', label: '联系人', required: '请输入联系人', maxlength: 20 },
  {
    name: 'shop_mobile',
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
    button: { mobile: shop_mobile },
  },
]
