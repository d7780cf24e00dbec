import { openPage } from '@/platform/pages'
import { pageJump, type DiyLink } from '@/utils/page/links'

/** A goods of a physical store. */
export interface StoreGoods {
  id: number | string
  store_id?: number | string
  /** 1: shown in the store's own goods detail. */
  show_type?: number
  /** 3: a service to be booked. */
  goods_type?: number
}

export function openStoreGoods({ id: goods_id, store_id, show_type, goods_type }: StoreGoods) {
  if (Number(show_type) === 1) openPage('/plugins2/Store/store/storeDetail', { store_id, goods_id })
  else if (Number(goods_type) === 3) {
    openPage('/plugins2/reserveService/goodsDetail', { pageType: 1, store_id, goods_id })
  } else openPage('/plugins2/Store/mall/shopDetail', { store_id, goods_id })
}

/** Goods that were picked from a store lead there; all others know their own page. */
export function openPickedGoods(link: DiyLink & { params: StoreGoods }) {
  if (link.params.store_id) openStoreGoods(link.params)
  else pageJump(link)
}
