import { h } from 'vue'
import { defineGoodsPage } from '@/modules/goods/defineGoodsPage'
import type { Sale } from '@/modules/goods/sale'
import { formatAddress, usePage } from '@/platform/pages'
import { useRootStore } from '@/store/root'
import { withQuery } from '@/utils/page/withQuery'
import { Refusal } from '@/utils/server/failure'
import { useScene, miniMallEntry } from '@/utils/session/entry'
import { ListKind, miniMallApi, type MiniMallGoods } from '../api'
import { miniMallCommentApi } from '../orderApi'
import GoodsOwner from '../GoodsOwner.vue'

function sales({ id, status, is_sale, seller }: MiniMallGoods): Sale[] | string {
  const to = (route: string, query: Record<string, number>) => formatAddress({ route, query })
  if (seller && seller.id === useRootStore().userInfo?.user_id)
    return [{ name: '编辑商品', opens: to('./releaseGoods', { id }) }]
  if (status === ListKind.form) return [{ name: '填表有奖', opens: to('../newForm', { goods_id: id }) }]
  if (status === ListKind.shopping) return [{ name: '立即购买', key: 'MiniMall' }]
  return is_sale === 1 ? [{ name: '我要出价', opens: to('./myBidList', { goods_id: id }) }] : '非卖品'
}

export default withQuery({ goods_id: 0 }, (opened) => {
  const page = usePage()
  const findScene = useScene()

  return defineGoodsPage({
    async load() {
      if (opened.goods_id) return miniMallApi.detail(opened)
      const found = await findScene()
      if (found !== 'no') return miniMallApi.detail({ goods_id: found.item_id })
      // A poster that no longer counts stands for no goods, least of all for those of the one before.
      if (page.query.scene) throw new Refusal({ code: 1, msg: '商品不存在', data: null })
      return miniMallApi.detail({ goods_id: Number(miniMallEntry.get()) })
    },
    sales,
    comments: { list: miniMallCommentApi.list, page: './goodsComment' },
    panel: (goods) => h(GoodsOwner, { goods }),
    share: async ({ id: goods_id }) => ({
      share_url: formatAddress({ route: page.route, query: { goods_id } }),
    }),
    menu: [
      { icon: 'shop-o', text: '商品列表', url: './goodsList' },
      { icon: 'orders-o', text: '我买到的', url: '../order/sellerOrder' },
      { icon: 'user-o', text: '我的', url: '../user' },
    ],
  })
})
