import { addonCalls } from '@/utils/api/addons'
import type { StoreRecruitment } from '@/utils/api/records/recruitment'
import { answered, listed } from '@/utils/server/failure'

/** What a mall asks of stores; where it names no categories for that, those that its stores have. */
export async function withCategories(told: StoreRecruitment): Promise<StoreRecruitment> {
  if (told.categorys?.length) return told
  // A mall that refuses them takes applications without.
  const kinds = await answered(listed(addonCalls.Store.storeType()))
  return { ...told, categorys: kinds.code === 0 ? kinds.data : [] }
}
