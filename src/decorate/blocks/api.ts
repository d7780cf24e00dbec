import type { FissionConfig, FissionGoods, RankingGoods } from '@/utils/api/records/decoration'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

/** What blocks ask and tell the add-ons that they belong to. */
export const blockApi = coreApi('', {
  numbers: ['join_number'],
  /** 1: the person's dating profile, 2: their planning form; `is_have` 0 when it isn't filled in. */
  isProfileFilled: get<{ type: 1 | 2 }, { is_have: number }>('brenquil/v1/user/is-improve-data'),
  /** `is_block_ads` 1: the person wants no adverts. */
  datingUser: get<{}, { is_block_ads: number }>('brenquil/v1/user/get-user-info'),
  quillonToken: get<{}, { token: string }>('quillon/v1/default/get-token'),
  /** Tells the car-care partner that somebody is on their way. */
  announceCarCare: get<{}, null>('brevane/v1/default/jump-before'),
  /** Goods that are cheaper for who shares them, and how they are shown. */
  fissionGoods: get<PageQuery & { keyword?: string }, PageList<FissionGoods> & { config?: FissionConfig }>(
    'super-fission/v1/goods/activity-goods-list',
  ),
  countFissionShare: post<{ goods_id: number }, null>('super-fission/v1/goods/add-share-num', {
    once: false,
  }),
  /** Goods whose buyers queue for rewards. Without a page all come at once; servers also key them by number. */
  rankingGoods: get<
    PageQuery & { keyword: string; category_id: number | '' },
    Omit<PageList<RankingGoods>, 'list'> & {
      list?: RankingGoods[] | Record<string, RankingGoods>
      category_list?: { id: number; name: string }[]
    }
  >('public-ranking/v1/goods/goods-list'),
  /** The person's last report; without an `id` there is none. */
  tongueReport: get<{}, { id?: number; score?: number; result?: string }>(
    'tongue-diagnosis/v1/diagnosis/my-detail',
  ),
})
