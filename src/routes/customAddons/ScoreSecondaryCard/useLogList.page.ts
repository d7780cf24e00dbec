import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import ContentCard from '@/modules/orders/ContentCard.vue'
import type { OrderContent } from '@/modules/orders/types'
import { formatAddress } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { handleTime } from '@/utils/values/dates'
import { moneyText } from '@/utils/values/money'
import { told } from '@/utils/values/told'
import { scoreCardApi, type CardUse } from './api'

const shopPage = (shop_id: number) =>
  formatAddress({ route: '/customAddons/ScoreGame/physicalStore/storeDetails', query: { shop_id } })

function contentOf({ shop, created_at, detail: [line] }: CardUse): OrderContent {
  return {
    head: { name: `实体店：${shop?.shop_name || '-'}` },
    goods: line && [
      {
        goods_name: line.project_name,
        pic_url: shop?.logo_img ?? '',
        attr: `服务时长：${line.service_min ?? 0}分钟`,
        price: line.total_price,
        num: line.num,
        opens: shop?.id ? shopPage(shop.id) : undefined,
      },
    ],
    lines: { 使用时间: handleTime(created_at) },
    total: line && {
      words: `${told`共${line.num}件，` ?? ''}合计：`,
      amount: moneyText(line.total_price, '¥ '),
    },
  }
}

/** What a held card has been used for. */
export default withQuery({ user_card_id: 0 }, ({ user_card_id }) =>
  defineLedger({
    title: '使用记录',
    list: scoreCardApi.uses,
    query: { user_card_id },
    row: (use) => h(ContentCard, { content: contentOf(use) }),
  }),
)
