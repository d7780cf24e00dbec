import type { GoodsRow } from '@/utils/api/records/goods'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

/** What somebody applies with who wants to buy as a purchaser; the mall gives it back with its state. */
export interface PurchaserApplication {
  store_info: string
  mobile: string
  license: string
  idcart_front: string
  idcart_back: string
  idcart_hands: string
  /** `PurchaserState` */
  is_poss: number
}

/** A refused application has to be opened anew; all above 0 are the mall's yes. */
export const PurchaserState = { refused: -1, open: 0 } as const

export const purchaseApi = coreApi('purchase/v1/default', {
  goods: get<PageQuery & { keyword?: string }, PageList<GoodsRow>>('goods-list'),
  apply: post<PurchaserApplication, null>('apply'),
  /** Nothing before somebody has applied. */
  applyIndex: get<{}, PurchaserApplication | null>('apply-index'),
})
