import { asPlace, knownPlaces } from '@/platform/standInPlaces'
import { refuse, slice, type Mall, type Visit } from '../../engine'
import { catalogue, type Goods } from '../goods/goods'
import { demoPeople } from '../people/people'

export interface Store {
  id: number
  name: string
  /** 1: 茶馆; 2: 生活馆; 3: 护理馆. */
  categoryId: number
  address: string
  latitude: number
  longitude: number
  praise: number
  sold: number
  goods: Goods[]
  /** The login of its back office; its password is that of everybody who tries the mall. */
  account: string
  /** Who sees its sales and videos without that login. */
  ownerId?: number
  /** What it has earned, in cents: what can be withdrawn, and what is still to be settled. */
  balance: number
  unsettled: number
}

/** Whoever tries the mall runs this one: its orders and refunds wait for them. */
export const staffedStore = 1

export const openingHours = { business_time_start: '09:00', business_time_end: '21:00' }
/** One is closed for a while: its goods can be looked at. */
export const isOpen = ({ id }: Pick<Store, 'id'>) => id !== 4

const kinds = [
  { name: '茶馆', shelves: [1] },
  { name: '生活馆', shelves: [2, 3] },
  { name: '护理馆', shelves: [5] },
] as const
/** A store's name without its place. */
export const chainOf = (id: number) => `青禾${kinds[(id - 1) % kinds.length]?.name ?? ''}`
export const storeKinds = kinds.map(({ name }, index) => ({ id: index + 1, name }))

/** The mall's physical stores, each with a part of what the mall sells. */
export const stores = slice((mall) =>
  knownPlaces.map(asPlace).map(({ name, address, latitude, longitude }, index): Store => {
    const kind = kinds[index % kinds.length] ?? kinds[0]
    const shop = mall.of(catalogue)
    const goods = kind.shelves.flatMap((categoryId) => shop.search({ categoryId }))
    const services = shop.all.filter(({ service }) => service?.storeId === index + 1)
    return {
      id: index + 1,
      name: `${chainOf(index + 1)}·${name}店`,
      categoryId: kinds.indexOf(kind) + 1,
      address,
      latitude,
      longitude,
      praise: 5 - (index % 4) / 10,
      sold: 2380 - index * 173,
      goods: [...goods, ...services],
      account: index ? `store${index + 1}` : demoPeople.shopper.mobile,
      ownerId: index ? undefined : demoPeople.shopper.user_id,
      balance: 386050 - index * 21500,
      unsettled: 45800 - index * 1700,
    }
  }),
)

export const storeById = (mall: Mall, id: number | string) =>
  mall.of(stores).find((store) => store.id === Number(id)) ?? refuse('门店不存在')

/** The one that belongs to whoever calls. */
export const ownStore = ({ mall, user }: Visit) =>
  mall.of(stores).find(({ ownerId }) => ownerId === user.user_id) ?? refuse('您还没有门店')
