import type { PlaceQuery, StoreRecord } from '@/utils/api/records/store'
import { coreApi } from '@/utils/server/addonApi'
import { signEntry } from '@/utils/server/buildConfig'
import { get } from '@/utils/server/contract'
import { nearPlace } from '@/utils/place/nearPlace'

export type ShopIds = readonly (number | string)[]

export const namedShopApi = coreApi('', {
  numbers: ['sales_volume'],
  /** `store`: ids with commas between them. */
  stores: get<
    PlaceQuery & { store: string; mall_id: string },
    { MoreStore?: { list: StoreRecord[] } } | null
  >('store/v1/store/store-more', { texts: ['mall_id'] }),
  merchants: get<{ 'mch_ids[]': ShopIds }, { MoreMch?: { list: StoreRecord[] } } | null>(
    'mch/v1/mch/mch-more',
  ),
})

/** The shops that a block of a decorated page names: merchants for the type "mch", else stores. */
export async function namedShops(type: string, ids: ShopIds) {
  if (type === 'mch') return (await namedShopApi.merchants({ 'mch_ids[]': ids }))?.MoreMch?.list ?? []
  const query = { store: ids.join(','), mall_id: signEntry.get(), ...nearPlace() }
  return (await namedShopApi.stores(query))?.MoreStore?.list ?? []
}
