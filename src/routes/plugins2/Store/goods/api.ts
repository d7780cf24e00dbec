import type { PosterQuery, PosterReply } from '@/utils/api/records/poster'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

export const storePosterApi = coreApi('store/v1/store', {
  posterIndex: get<PosterQuery & { store_id: number }, PosterReply>('poster-index'),
})
