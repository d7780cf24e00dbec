import { h } from 'vue'
import { defineGoodsPage } from '@/modules/goods/defineGoodsPage'
import { mallApi } from '@/utils/api'
import { addonCalls } from '@/utils/api/addons'
import { withQuery } from '@/utils/page/withQuery'
import { merchantOrderPage, merchantShop } from '../merchantShop'
import MerchantOfGoods from './MerchantOfGoods.vue'

export default withQuery({ goods_id: 0 }, ({ goods_id }) =>
  defineGoodsPage({
    async load() {
      const goods = await mallApi.goods.detail({ goods_id })
      const { mch_id = 0 } = goods
      return { ...goods, mch_id, merchant: mch_id ? await addonCalls.Mch.storeDetail({ mch_id }) : undefined }
    },
    sales: () => [
      { name: '加入购物车', take: 'cart' },
      { name: '立即购买', submitPage: merchantOrderPage },
    ],
    panel: ({ merchant, mch_id }) => merchant && h(MerchantOfGoods, { merchant, mch_id }),
    cart: { page: merchantShop.cartPage, list: merchantShop.cart().list },
  }),
)
