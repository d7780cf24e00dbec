import { safeParseJSON } from '@/utils/values/data'
import type { Amount } from '@/utils/values/money'

/** May the shopper choose who serves (1), must they (2), or does the store decide (3)? */
export const EmployeeSelection = { optional: 1, required: 2, none: 3 } as const

/** Somebody who serves, as the four lists of them tell it. */
export interface TechnicianRow {
  id: number
  /** In a store's lists the `id` that counts. */
  tech_id?: number
  user_id: number
  name?: string
  avatar?: string
  /** 1: male, 2: female. */
  gender?: number
  gender_txt?: string
  age?: number
  /** In words. */
  distance?: string
  store_id?: number
  store_name?: string
  order_num?: number
  orderNum?: number
  store_order_num?: number
  comment_num?: number
  commentNum?: number
  service_rating?: Amount
  store_service_rating?: Amount
  detail?: string
}

/** Who is to serve: a person, or whom the store will send, which is no person yet and has no `id`. */
export interface Provider extends Pick<
  TechnicianRow,
  'name' | 'avatar' | 'age' | 'distance' | 'store_id' | 'store_name' | 'detail'
> {
  id?: number
  /** 0: the store decides. */
  user_id: number
  isStore?: boolean
  gender_txt?: string
  orderNum?: number
  commentNum?: number
  service_rating?: number
}

const genders = ['未知', '男', '女']

/** `isOfStore`: served orders and stars are those at the store. */
export function readProvider(row: TechnicianRow, isOfStore: boolean): Provider {
  const { name, avatar, age, distance, store_id, store_name, detail, user_id } = row
  return {
    name,
    avatar,
    age,
    distance,
    store_id,
    store_name,
    detail,
    user_id,
    id: row.tech_id || row.id,
    gender_txt: row.gender_txt || genders[row.gender ?? 0] || '未知',
    orderNum: (isOfStore ? row.store_order_num : row.orderNum || row.order_num) ?? 0,
    commentNum: row.comment_num ?? row.commentNum ?? 0,
    service_rating: Number((isOfStore ? row.store_service_rating : row.service_rating) || 0),
  }
}

/** The entry that leaves the choice to the store; pages hand it on as `storeData`. */
export function storeAssignment(avatar = '', store_id?: number): Provider {
  const name = store_id ? '门店分配' : '到店分配'
  return { ...(store_id && { store_id }), avatar, name, isStore: true, user_id: 0 }
}

/** The same as another page hands it on: as it was made there, or as the record of a card's store. */
export function readAssignment(handed: string, storeId: number): Provider {
  const store = safeParseJSON<Partial<Provider & { logo_img: string }>>(handed, {})
  const id = Number(store.store_id || store.id || storeId) || undefined
  const entry = storeAssignment(store.avatar || store.logo_img, id)
  return { ...entry, name: store.name || entry.name }
}

/** Who can be chosen on a service's own page: `entry` leaves it to the store, as far as that is allowed. */
export function shortList(people: Provider[], entry: Provider | undefined, selection: number): Provider[] {
  if (!entry) return people
  if (selection === EmployeeSelection.none) return [entry]
  return selection === EmployeeSelection.required ? people : [entry, ...people]
}

/** The same once somebody else was found in the list of all: of a store's staff a few stay beside them. */
export function withChosen(shown: Provider[], chosen: Provider, isOfStore: boolean): Provider[] {
  if (shown.some(({ user_id }) => user_id === chosen.user_id)) return shown
  if (!isOfStore) return [chosen]
  const entries = shown.filter(({ isStore }) => isStore)
  const people = shown.filter(({ isStore }) => !isStore)
  return [...entries, chosen, ...people.slice(0, 7 - entries.length)]
}

/** What a list of providers is narrowed and sorted by; empty where it isn't. */
export const everybody = { name: '', gender: '', min_age: '', max_age: '', sort: '' }
export type ProviderFilter = typeof everybody

/** "999+" for more than fit. */
export const countUpTo = (most: number, count = 0) => (count > most ? `${most}+` : String(count))
