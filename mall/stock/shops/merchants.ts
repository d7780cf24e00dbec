import { refuse } from '../../engine'
import { shelfOf, type Goods } from '../goods/goods'
import type { Counter } from '../orders/shopDelivery'

export interface Merchant {
  id: number
  name: string
  logo: string
}

/** Somebody who sells in the mall beside the mall itself. */
export interface Tenant extends Merchant {
  /** The first-level category whose goods are theirs. */
  shelf: number
  /** What kind of shop it is, of `merchantKinds`. */
  kindId: number
  place: { latitude: number; longitude: number }
  praise: string
  sold: number
  about: string
  notices: readonly { title: string; content: string }[]
  /** 2: its goods also stand beside their categories. */
  style: number
  counter?: Counter
}

/** The mall sells for itself what nobody else does. */
const ownMerchant: Merchant = { id: 0, name: '青禾生活馆', logo: '/static/mall/logo.svg' }

export const merchantKinds = ['服饰', '食品', '家居'].map((name, index) => ({ id: index + 1, name }))

/** Whoever tries the mall hands over what was ordered from this one for pickup. */
export const staffedMerchant = 3

export const merchants: readonly Tenant[] = [
  {
    id: 2,
    shelf: 4,
    kindId: 1,
    place: { latitude: 30.2592, longitude: 120.2193 },
    name: '素织服饰',
    logo: '/static/store/素织服饰.svg',
    praise: '4.8',
    sold: 1260,
    about: '只用天然面料，棉、麻、天丝都从产地织起。版型宽松，四季都能穿，洗过几十次也不走样。',
    notices: [
      { title: '换季清仓', content: '秋装换季清仓，全场低至七折，数量有限，售完即止。' },
      { title: '发货说明', content: '每天 16:00 前付款的订单当天发出，其余次日发出。' },
    ],
    style: 1,
  },
  {
    id: 3,
    shelf: 6,
    kindId: 2,
    place: { latitude: 30.2773, longitude: 120.1312 },
    name: '山野粮铺',
    logo: '/static/store/山野粮铺.svg',
    praise: '4.9',
    sold: 3180,
    about: '从田头到餐桌，只卖自己吃的粮油和山货。',
    notices: [{ title: '新米上市', content: '五常新米到店，现碾现发，欢迎到店试吃。' }],
    style: 2,
    counter: { address: '杭州市西湖区文三路 90 号', town: '杭州市', deliversFrom: 30 },
  },
]

export const tenant = (id: number | string) =>
  merchants.find((one) => one.id === Number(id)) ?? refuse('商户不存在')

/** A merchant as lists show them. */
export const merchantRow = ({ id, name, logo, praise, sold }: Tenant) => ({
  id,
  store_name: name,
  logo_img: logo,
  praise,
  sales_volume: sold,
})

export const merchantOf = (goods: Goods): Merchant =>
  merchants.find(({ shelf }) => shelf === shelfOf(goods)) ?? ownMerchant

export const merchantById = (id: number): Merchant => merchants.find((one) => one.id === id) ?? ownMerchant
