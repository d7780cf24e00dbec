import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export interface MaterialFigures {
  view_times?: Amount
  /** How long all of them have read it. */
  view_seconds?: Amount
  share_times?: Amount
}

export interface CardMaterial {
  id: number
  /** "文章", "视频", "文件" */
  ext_type_name?: string
  cover_img?: string
  title: string
  intro?: string
  /** Missing until somebody has opened it. */
  statistics?: MaterialFigures
}

/** An article may have a film and a document, and each of them may come without the others. */
export interface CardMaterialDetail extends CardMaterial {
  /** HTML */
  content?: string
  video_url?: string
  file_url?: string
  file_name?: string
}

export interface MaterialFilters {
  ext_type_list?: string[]
  tabsList?: { id: number; name: string }[]
}

interface MaterialQuery extends PageQuery {
  /** Which library; the mall's usual one without it. */
  menu_id?: number
  /** All when it is left out, as with the type. */
  category_id?: number
  ext_type?: string
  /** In title and introduction. */
  keyword?: string
}

export const cardMaterialApi = coreApi('business-card/v1/material', {
  filters: get<{ menu_id?: number }, MaterialFilters>('filters'),
  list: get<MaterialQuery, PageList<CardMaterial>>('list', { texts: ['ext_type'] }),
  /** Counts as a view. */
  detail: getRecord<{ id: number }, CardMaterialDetail>('detail'),
  countReading: post<{ id: number; seconds: number }, null>('read'),
  countShare: post<{ id: number }, MaterialFigures>('share', { once: false }),
})
