import { h } from 'vue'
import PlaceCard from '@/components/PlaceCard.vue'
import { scoreShopApi } from '@/editions/scoreGame/shopApi'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { goNavigateBack, openPage, usePage } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { nearPlace } from '@/utils/place/nearPlace'
import { shopPlace } from './shopPlace'

/** The shops of the game; with `type` "select" the tapped one is handed back to the page that wants to know. */
export default withQuery({ type: '', tid: '' }, ({ type, tid }) => {
  const isPicker = type === 'select'
  usePage({ tabs: !isPicker })
  return defineLedger({
    title: isPicker ? '选择实体店' : '实体店列表',
    list: scoreShopApi.list,
    query: { ...nearPlace(), tid },
    limit: 10,
    filters: [{ kind: 'search', placeholder: '请输入实体店名称', query: (keyword) => ({ keyword }) }],
    row: (shop) =>
      h(
        PlaceCard,
        {
          place: shopPlace(shop),
          onClick() {
            if (isPicker) goNavigateBack('shop', { id: shop.id, shop_name: shop.shop_name })
            else openPage('./storeDetails', { shop_id: shop.id })
          },
        },
        () => !isPicker && h('p', '更多项目 ›'),
      ),
  })
})
