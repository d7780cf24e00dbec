import { h } from 'vue'
import { defineGoodsPage } from '@/modules/goods/defineGoodsPage'
import { mallApi } from '@/utils/api'
import { withQuery } from '@/utils/page/withQuery'
import { given } from '@/utils/server/failure'
import { useLoad } from '@/utils/server/useLoad'
import { merchantApi } from '../api'
import { merchantOrderPage, merchantShop } from '../merchantShop'
import MerchantOfGoods from './MerchantOfGoods.vue'

export default withQuery({ goods_id: 0 }, ({ goods_id }) => {
  let mch_id = 0
  const merchant = useLoad(() => merchantApi.storeDetail({ mch_id }), { immediate: false, isPart: true })

  return defineGoodsPage({
    async load() {
      const goods = await given(mallApi.goods.detail({ goods_id }))
      mch_id = goods.mch_id ?? 0
      // It stands above what can be chosen.
      if (mch_id) await merchant.load()
      return goods
    },
    sales: () => [
      { name: '加入购物车', take: 'cart' },
      { name: '立即购买', submitPage: merchantOrderPage },
    ],
    panel: () => (merchant.data ? h(MerchantOfGoods, { merchant: merchant.data, mch_id }) : undefined),
    cart: { page: merchantShop.cartPage, list: merchantShop.cart().list },
  })
})
