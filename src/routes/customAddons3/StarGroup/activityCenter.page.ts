/*
 * Shows the activity centre: banners and rules on top, then a tab of goods for each level. Three
 * loads start together from `info`, and each keeps its own result, so the page can stand without
 * banners or rules. The levels bring their goods along, which is why opening a tab sends no
 * request.
 */
import { h } from 'vue'
import LoadState from '@/components/LoadState.vue'
import GoodsShelf from '@/modules/goods/GoodsShelf.vue'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { mallGoodsPage } from '@/utils/page/mallGoodsPage'
import { withQuery } from '@/utils/page/withQuery'
import { useLoad } from '@/utils/server/useLoad'
import { starGroupApi, type StarLevel } from './api'
import CentreHead from './CentreHead.vue'
import { yuan } from './starMoney'
import { withTabBar } from './withTabBar'

type Goods = StarLevel['goods_list'][number]

/** What the levels sell has come with them. */
const levelGoods = ({ goods_list }: StarLevel) =>
  ledgerList({
    list: async () => ({ list: goods_list }),
    unpaged: true,
    emptyText: '暂无商品',
    rows: (goods) =>
      h(GoodsShelf<Goods>, {
        goods,
        card: ({ cover_pic: picture, goods_name: title, price }) => ({ picture, title, price, symbol: yuan }),
        layout: 'row',
        link: ({ id }) => mallGoodsPage(id),
        button: '立即购买',
      }),
  })

export default withTabBar(
  withQuery({}, () => {
    // None of the three loads starts by itself; `info` starts them, also when the page is loaded
    // again.
    const banners = useLoad(() => starGroupApi.banners(), { immediate: false })
    const rules = useLoad(() => starGroupApi.rules(), { immediate: false, isPart: true })
    // An empty reply becomes an empty array, which sets "there are no levels" apart from
    // `undefined`, "not loaded".
    const levels = useLoad(async () => (await starGroupApi.levels()) ?? [], { immediate: false })

    return defineLedger({
      title: '活动中心',
      async info() {
        await Promise.all([banners.load(), levels.load(), rules.load()])
        return {}
      },
      infoFirst: true,
      panel: () => h(CentreHead, { banners: banners.data ?? [], rules: rules.data ?? '' }),
      // While the levels have no data, a single tab without a name shows how their load stands,
      // including its failure and the way to retry.
      tabs: () =>
        levels.data?.map((level) => ({ name: level.title, own: levelGoods(level) })) ?? [
          { content: () => h(LoadState, { of: levels }) },
        ],
    })
  }),
)
