import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { toast } from '@/platform/toast'
import { static_img_url } from '@/utils/mall/mall'
import { withQuery } from '@/utils/page/withQuery'
import { safeParseJSON } from '@/utils/values/data'
import { saleOf, type UpgradeGoodsItem } from './upgradeGoods'

/** The goods that lift who buys them to a level; the page of the levels sends them along. */
export default withQuery(
  { upgrade_type: 0, upgrade_method: 0, level: '', goods_list: '' },
  ({ upgrade_type, upgrade_method, level, goods_list }) =>
    defineGoodsList({
      title: '指定商品',
      unpaged: true,
      async list() {
        const isWhole = upgrade_type && upgrade_method && level && goods_list
        const goods = isWhole ? safeParseJSON<UpgradeGoodsItem[]>(goods_list) : []
        if (!goods) toast('数据加载失败')
        return { list: Array.isArray(goods) ? goods : [] }
      },
      card: (goods) => ({
        picture: goods.cover_pic || goods.goods_pic || static_img_url('images/default-goods.png'),
        title: goods.goods_name || '商品名称',
        price: goods.price || '0.00',
        listPrice: goods.original_price,
      }),
      button: (goods) => ({ name: '去购买', goods, ...saleOf(goods, upgrade_type) }),
    }),
)
