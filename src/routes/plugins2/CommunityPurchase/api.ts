import type { ToldCategory } from '@/modules/categoryMenu/types'
import type { CategoryGoodsQuery, GoodsRow } from '@/utils/api/records/goods'
import type { PageList } from '@/utils/api/records/page'
import {
  ApplyStep,
  type RecruitSettings,
  type Sent,
  type ShopApplication,
} from '@/utils/api/records/recruitment'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

/** What a leader has applied with; most of it is there only after a refusal. */
export interface LeaderRecord extends Partial<Sent<ShopApplication>> {
  /** `ApplyStep`; only the number 0 means that nobody has applied. */
  apply_status?: number | string
}

/** Neighbours who take in the others' parcels. */
export const leaderApi = coreApi('community/v1/apply', {
  numbers: ['mode', 'upload_license_image'],
  texts: ['latitude', 'longitude'],
  asSent: ['apply_status'],
  detail: get<{}, LeaderRecord | null>('detail'),
  /** What the mall offers them. */
  offer: get<{}, RecruitSettings>('index'),
  submit: post<ShopApplication, null>('submit'),
})

/** What somebody has applied with; nothing while they haven't, which some malls write as an empty record or list. */
export async function leaderRecord() {
  const record = await leaderApi.detail()
  const isApplied = record && Object.keys(record).length > 0 && record.apply_status !== ApplyStep.none
  return isApplied ? record : undefined
}

/** What they hand out. */
export const communityGoodsApi = coreApi('community/v1/goods', {
  categoryTree: get<{}, ToldCategory[]>('cate-tree'),
  list: get<CategoryGoodsQuery, PageList<GoodsRow>>('list'),
})
