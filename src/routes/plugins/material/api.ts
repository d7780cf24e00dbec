import type { PostCategory } from '@/modules/posts/definePostFeed'
import type { MaterialRecord, MaterialType } from '@/modules/posts/records'
import type { PageList } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

/** Which material may be downloaded when not all: the codes are those of its kinds. */
export interface MaterialSettings {
  custom_column_name?: string
  /** 1: the categories stand five in a row. */
  is_category_multi_line?: number
  is_show_download?: number
  download_type?: number
  is_show_mall_bottom_nav?: number
  /** 1: the person may publish. */
  is_audit?: number
}

interface Categories {
  config?: MaterialSettings
  materil_cate_list?: { list: PostCategory[] }
}

interface MaterialQuery {
  user_name: string
  page: number
  page_size: number
  cate_id?: number
  /** Empty where the category has no second level. */
  second_cate_id?: number | string
  /** What a scanned poster has shown. */
  material_id?: number
}

/** As it is changed: with its categories. */
interface EditedMaterial extends MaterialRecord {
  cate_id?: number
  second_cate_id?: number
}

interface MaterialDraft {
  /** Left out for a new one. */
  id?: number
  describe: string
  cate_id: number
  /** 0: none. */
  second_cate_id: number
  goods_id?: number
  download_type: MaterialType
  pic_url?: string[]
  video_url?: string
  thumb_url?: string
}

export const materialApi = coreApi('material/v1/default', {
  singles: ['goods'],
  /** Those below a category with its id; the settings come with the first level. */
  getCateList: get<{ parent_id?: number }, Categories | null>('get-cate-list'),
  getMaterialList: get<MaterialQuery, PageList<MaterialRecord>>('get-material-list', { showLoading: true }),
  detail: get<{ id: number }, EditedMaterial>('detail'),
  saveEdit: post<MaterialDraft, null>('save-edit', { showLoading: true, once: true }),
})

/** The second level below a category; most have none. */
export const categoriesBelow = async (parent_id: number) =>
  (await materialApi.getCateList({ parent_id }))?.materil_cate_list?.list
