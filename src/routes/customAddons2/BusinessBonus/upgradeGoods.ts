import type { Sale } from '@/modules/goods/sale'
import { formatAddress } from '@/platform/pages'
import type { Amount } from '@/utils/values/money'
import { mallGoodsPage } from '@/utils/page/mallGoodsPage'

/** A goods that lifts who buys it to a level. */
export interface UpgradeGoodsItem {
  id: number
  /** Of goods that a store sells. */
  store_id?: number
  /** 2: the store shows its goods as the mall does. */
  goods_style?: number
  goods_name?: string
  cover_pic?: string
  goods_pic?: string
  original_price?: Amount
  price?: Amount
}

const ofMall = 1
const ofStores = 2

/** The page on which a goods is bought, or why there is none. */
export function saleOf(
  { id, store_id, goods_style }: UpgradeGoodsItem,
  upgradeType: number,
): Pick<Sale, 'opens' | 'refusal'> {
  if (upgradeType !== ofMall && upgradeType !== ofStores) return { refusal: '商品类型异常' }
  if (!id || (upgradeType === ofStores && !store_id)) return { refusal: '门店/商品ID缺失' }
  if (upgradeType === ofMall) {
    return { opens: mallGoodsPage(id) }
  }
  const page = Number(goods_style) === 2 ? 'mall/shopDetail' : 'store/storeDetail'
  return { opens: formatAddress({ route: `/plugins2/Store/${page}`, query: { store_id, goods_id: id } }) }
}
