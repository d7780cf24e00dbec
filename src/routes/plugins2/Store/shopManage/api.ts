import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi, coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'

/** A short film with which a store presents itself. */
export interface StoreVideo {
  id: number
  title: string
  cover_pic: string
  video_url: string
  created_at?: string
}

export const storeVideoApi = addonApi('store/v1/store', {
  video: getRecord<{ id: number }, StoreVideo>('video-detail'),
  addVideo: post<Pick<StoreVideo, 'title' | 'cover_pic' | 'video_url'>, null>('add-video'),
})

export const ownVideosApi = coreApi('store/v1/store', {
  delVideo: post<{ id: number }, null>('del-video'),
  /** Those of the person's own store. */
  videoList: get<PageQuery, PageList<StoreVideo>>('video-list'),
})
