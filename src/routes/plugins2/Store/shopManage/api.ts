import type { StoreVideo } from '@/utils/api/records/storeVideo'
import { addonApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

export const storeVideoApi = addonApi('store/v1/store', {
  video: get<{ id: number }, StoreVideo>('video-detail'),
  addVideo: post<Pick<StoreVideo, 'title' | 'cover_pic' | 'video_url'>, null>('add-video'),
})
