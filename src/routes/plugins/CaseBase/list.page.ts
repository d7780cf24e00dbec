import { h } from 'vue'
import { goodsCard } from '@/components/goodsCard'
import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { mallGoodsPage } from '@/utils/page/mallGoodsPage'
import { withQuery } from '@/utils/page/withQuery'
import { caseApi } from './api'
import SharerCard from './SharerCard.vue'

/** The goods that a case is about. */
export default withQuery({ id: 0, pid: 0 }, ({ id, pid }) =>
  defineGoodsList({
    title: '相关商品',
    info: () => caseApi.detail({ id, ...(pid > 0 && { pid }) }),
    panel: ({ share }) => share && h(SharerCard, { sharer: share }),
    list: caseApi.goods,
    query: { id },
    card: ({ goods }) => goodsCard(goods),
    link: ({ goods }) => mallGoodsPage(goods.id),
  }),
)
