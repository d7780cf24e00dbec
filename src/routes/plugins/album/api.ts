import { addonApi } from '@/utils/server/addonApi'
import { getRecord } from '@/utils/server/contract'

export interface AlbumTrack {
  id: number
  title: string
  /** "04:32" */
  duration: string
  /** Empty until the album is bought, except for those that anybody may hear. */
  url: string
}

export interface Album {
  id: number
  title: string
  author: string
  cover_pic: string
  /** HTML */
  intro: string
  /** The goods that is ordered for it. */
  goods_id: number
  price: string
  /** 1: the person has it. */
  is_buy: number
  tracks: AlbumTrack[]
}

export const albumApi = addonApi('album/v1/default', {
  detail: getRecord<{ id: number }, Album>('detail'),
})
