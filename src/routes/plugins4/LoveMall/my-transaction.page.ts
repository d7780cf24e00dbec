import { defineLedger } from '@/modules/ledger/defineLedger'
import { formatAddress } from '@/platform/pages'
import { told } from '@/utils/values/told'
import { loveMallApiMap } from './api'
import { pointName, withTexts } from './texts'

/** What a member has given points for: packages, and points of another kind. */
export default withTexts((texts) =>
  defineLedger({
    title: '我的交易',
    list: loveMallApiMap.myTransaction,
    limit: 15,
    endsWithShortPage: true,
    emptyText: '暂无交易',
    row: ({ title, created_at, order_id, ...exchange }) => {
      const { get_type, get_num = 0, give_type, give_num, handling_fee } = exchange
      return {
        title,
        time: created_at,
        lines: {
          支付: told`${give_num}${pointName(give_type, texts())}`,
          获得: get_type && `${get_num}${pointName(get_type, texts())}`,
          手续费: get_type && handling_fee && `${handling_fee}${pointName(get_type, texts())}`,
        },
        opens: order_id ? formatAddress({ route: './order-detail', query: { order_id } }) : undefined,
      }
    },
  }),
)
