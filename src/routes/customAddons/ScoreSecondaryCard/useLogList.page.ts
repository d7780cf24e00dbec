import { defineLedger } from '@/modules/ledger/defineLedger'
import { formatAddress } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { handleTime } from '@/utils/values/dates'
import { moneyText } from '@/utils/values/money'
import { scoreCardApi } from './api'

const shopPage = (shop_id: number) =>
  formatAddress({ route: '/customAddons/ScoreGame/physicalStore/storeDetails', query: { shop_id } })

/** What a held card has been used for. */
export default withQuery({ user_card_id: 0 }, ({ user_card_id }) =>
  defineLedger({
    title: '使用记录',
    list: scoreCardApi.uses,
    query: { user_card_id },
    row({ shop, created_at, detail: [line] }) {
      const price = moneyText(line?.total_price, '¥ ')
      return {
        title: `实体店：${shop?.shop_name || '-'}`,
        goods: line && [
          {
            pic_url: shop?.logo_img,
            goods_name: line.project_name,
            note: `服务时长：${line.service_min ?? 0}分钟`,
            price,
            num: line.num,
          },
        ],
        lines: {
          使用时间: handleTime(created_at),
          ...(line && { [`共${line.num ?? 0}件，合计：`]: price }),
        },
        opens: shop?.id ? shopPage(shop.id) : undefined,
      }
    },
  }),
)
