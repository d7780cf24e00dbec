import { defineComponent, h } from 'vue'
import krEmpty from '@/components/krEmpty.vue'
import GoodsShelf from '@/modules/goods/GoodsShelf.vue'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { toast } from '@/platform/toast'
import { mallGoodsPage } from '@/utils/page/mallGoodsPage'
import { refusalText } from '@/utils/server/failure'
import { starGroupApi } from './api'
import type { StarLevel } from './api'
import CentreHead from './CentreHead.vue'
import { yuan } from './starMoney'
import { withTabBar } from './withTabBar'

type Goods = StarLevel['goods_list'][number]

/** Each part shows without the others. */
async function loadCentre() {
  const banners = (await starGroupApi.banners.reply()).data ?? []
  const { code, msg, data } = await starGroupApi.levels.reply()
  const levels = code === 0 ? (data ?? []) : []
  const rules = await starGroupApi.rules.reply()
  if (rules.code !== 0) toast(rules.msg)
  return {
    banners,
    levels,
    refusal: code === 0 ? undefined : msg || refusalText,
    rules: rules.code === 0 ? rules.data : '',
  }
}

/** In the place of the levels, which the mall has refused. */
const NoLevels = defineComponent({
  props: { text: String },
  emits: ['changed'],
  setup:
    (props, { emit }) =>
    () =>
      h(krEmpty, { text: props.text, btnText: '重新加载', onClick: () => emit('changed') }),
})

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
  defineLedger({
    title: '活动中心',
    info: loadCentre,
    infoFirst: true,
    panel: ({ banners = [], rules = '' }) => h(CentreHead, { banners, rules }),
    tabs: ({ levels = [], refusal }) =>
      refusal === undefined
        ? levels.map((level) => ({ name: level.title, own: levelGoods(level) }))
        : [{ content: () => h(NoLevels, { text: refusal }) }],
  }),
)
