import type { AccountTile, Member } from '@/modules/records/recordParts'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import { storeAdmin } from '@/utils/session/backOffices'
import type { Amount } from '@/utils/values/money'

/** Any other state is over. */
export const ExchangeStatus = { waiting: 0, done: 1 } as const

/** Badges that a member gives for something of a store, which sends it to them. */
interface GoldBadgeExchange {
  id: number
  store_name?: string
  change_num?: Amount
  created_at: string
  exchange_status: number
  exchange_status_text: string
}

export interface StoreExchange extends GoldBadgeExchange {
  reveive_address?: { name: string; mobile: string; address: string } | null
  express_name?: string
  express_no?: string
  /** Pictures of what was handed over. */
  proof_images?: string[] | null
  /** How many of them there may be. */
  upload_limit: number
}

interface GoldBadgeStore {
  id: number
  logo_img: string
  store_name: string
  address: string
  /** In km from the place that the call sent. */
  distance?: Amount
}

interface Shipment {
  id: number
  express_name: string
  express_no: string
  proof_images: string[]
}

type Stores = PageList<GoldBadgeStore> & {
  /** HTML that people read before they exchange. */
  notice?: string
}

export const goldBadgeApi = coreApi('gold-badge/v1/default', {
  centre: get<{}, Member & { accountList?: AccountTile[] }>('index'),
  exchanges: get<PageQuery, PageList<GoldBadgeExchange>>('exchange-list'),
  cancel: post<{ id: number }, null>('cancel', { showLoading: true }),
  stores: get<PageQuery & { longitude: Amount; latitude: Amount }, Stores>('store-list'),
  exchange: post<{ store_id: number; op_num: string }, null>('exchange', { showLoading: true }),
})

/** What the staff of a store do with its exchanges. */
export const storeExchangeApi = storeAdmin.api('gold-badge/v1/store', {
  exchanges: get<PageQuery & { exchange_status?: number }, PageList<StoreExchange>>('exchange-list'),
  detail: get<{ id: number }, StoreExchange>('exchange-detail'),
  ship: post<Shipment, null>('ship', { showLoading: true }),
})
