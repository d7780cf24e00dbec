import type { PosterQuery, PosterReply } from '@/utils/api/records/poster'
import { coreApi } from '@/utils/server/addonApi'
import { getRecord } from '@/utils/server/contract'

export const storePosterApi = coreApi('store/v1/store', {
  posterIndex: getRecord<PosterQuery & { store_id: number }, PosterReply>('poster-index'),
})
