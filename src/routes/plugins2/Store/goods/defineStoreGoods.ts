import type { VNode } from 'vue'
import { defineGoodsPage } from '@/modules/goods/defineGoodsPage'
import type { Sale } from '@/modules/goods/sale'
import { storeShop } from '@/modules/shop/shopKind'
import { formatAddress, usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { useRootStore } from '@/store/root'
import { addonCalls } from '@/utils/api/addons'
import type { CartPieces } from '@/utils/api/records/cart'
import type { GoodsRecord } from '@/utils/api/records/goods'
import type { OrderData } from '@/utils/api/records/checkout'
import type { SellingStore } from '@/utils/api/records/store'
import { isInstallAddons } from '@/utils/mall/addons'
import type { CallOptions } from '@/utils/server/contract'
import { withQuery } from '@/utils/page/withQuery'
import { answered, Refusal } from '@/utils/server/failure'
import { useScene } from '@/utils/session/entry'
import { safeParseJSON } from '@/utils/values/data'
import { storePosterApi } from './api'
import { isOpenNow } from './isOpenNow'

/** A goods with the store that sells it. */
export interface StoreGoods extends GoodsRecord {
  store_id: number
  store: SellingStore
}

const resting = '店铺休息中'

/** Kinds of sale whose goods never lie in the cart. */
const boughtAtOnce = ['ScoreMall', 'JuheShop']

/** Stores keep the cover apart from a goods' further pictures: it comes last. */
function withCover({ bannar_pic, cover_pic }: GoodsRecord) {
  const pictures = safeParseJSON<{ pic_url: string }[]>(bannar_pic, [])
  const isAmong = pictures.some(({ pic_url }) => pic_url === cover_pic)
  return JSON.stringify(isAmong ? pictures : [...pictures, { pic_url: cover_pic }])
}

/** The page of a goods that a physical store sells; `panel` says which store that is. */
export function defineStoreGoods(panel: (goods: StoreGoods) => VNode) {
  return withQuery({ store_id: 0, goods_id: 0, coupon_id: 0, active_id: 0, from: '' }, (opened) => {
    const page = usePage()
    const root = useRootStore()
    const findScene = useScene()
    const goods = { store_id: opened.store_id, goods_id: opened.goods_id }
    let marketingType = 'Store'

    const place = () => ({
      longitude: root.location?.longitude ?? '',
      latitude: root.location?.latitude ?? '',
    })

    /** What an order from here begins with. */
    function order(): OrderData {
      const { coupon_id, active_id, from } = opened
      return {
        ...place(),
        store_id: goods.store_id,
        shipping_type: '',
        mobile: '',
        from,
        ...(coupon_id && { user_coupon_ids: [coupon_id] }),
        ...(active_id && isInstallAddons('Subscribe') && { active_id }),
      }
    }

    const intoCart = {
      add: (line: CartPieces, options: CallOptions) =>
        addonCalls.Store.addCart({ ...line, store_id: goods.store_id }, options),
      held: () => storeShop.cart(goods.store_id).list(),
    }

    return defineGoodsPage({
      async load(): Promise<StoreGoods> {
        const found = await findScene()
        if (found !== 'no') {
          goods.store_id = found.store_id || opened.store_id
          goods.goods_id = found.item_id || opened.goods_id
          marketingType = found.marketing_type
        }
        const { store, goods: record } = await addonCalls.Store.storeDetail({ ...goods, ...place() })
        if (store?.id) return { ...record, bannar_pic: withCover(record), store, store_id: store.id }
        const closed = { code: 1, msg: '当前门店已关闭服务', data: null }
        toast(closed.msg)
        page.backLater()
        throw new Refusal(closed)
      },
      sales({ store }): Sale[] {
        const refusal = isOpenNow(store) ? undefined : resting
        if (boughtAtOnce.includes(marketingType)) return [{ name: '立即下单', refusal, order: order() }]
        return [
          { name: '加入购物车', take: intoCart },
          { name: refusal ?? '立即购买', refusal, order: order() },
        ]
      },
      panel,
      cart: { page: storeShop.cartPage, list: storeShop.cart().list },
      async share() {
        const { code, data } = await answered(storePosterApi.posterIndex({ source: 3, ...goods }))
        return {
          ...(code === 0 && { share_title: data.share_title, share_pic: data.share_img }),
          // A page that a scanned code has opened doesn't name its goods by itself.
          share_url: formatAddress({ route: page.route, query: goods }),
        }
      },
    })
  })
}
