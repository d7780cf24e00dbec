import { goodsDecoration } from '@/modules/goods/blocks'
import { defineGoodsPage } from '@/modules/goods/defineGoodsPage'
import { goodsQuery, readGoodsQuery } from '@/modules/goods/goodsVisit'
import { useGoodsVisit } from '@/modules/goods/useGoodsVisit'
import { useOpenedGoods } from '@/modules/goods/useVisitedGoods'
import { withQuery } from '@/utils/page/withQuery'
import { useOpening } from './useOpening'

export default withQuery(goodsQuery, (query) => {
  const opened = readGoodsQuery({ ...query, coupon_id: 0, source: '' })
  const sale = useGoodsVisit(opened, useOpenedGoods(query.proId))
  const needed = useOpening()
  return defineGoodsPage({
    decoration: needed(goodsDecoration),
    // What the mall says of its own sale doesn't count here, and no other goods are recommended.
    load: needed(async () => ({ ...(await sale.load()), is_on_sale: 1, extra2_goods_list: [] })),
    share: async () => ({ share_url: sale.sharedPage() }),
    entries: [{ name: '报单区', icons: 'icon-xiazai45', url: '/customAddons2/SuperOrder/index' }],
    sales: (goods) => [
      {
        name: '立即购买',
        key: sale.orderKind(goods),
        order: sale.visit.order,
        submitPage: sale.submitPage(goods) ?? '/customAddons2/SuperOrder/DeclarationArea/submitOrder',
      },
    ],
  })
})
