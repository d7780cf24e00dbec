/*
 * Lists trades between members in two groups, sales and purchases, each filtered by the status of
 * its own side. A tab sends its position as that status: the third sale tab, 待审核, sends
 * seller_order_status 2, and the first sends 0 for all.
 */
import { defineOrderList } from '@/modules/orders/defineOrderList'
import { formatAddress } from '@/platform/pages'
import { loveMallApiMap } from './api'
import { withTexts } from './texts'
import { tradeContent } from './tradeParts'
import { MemberTradeType } from './trades'
import { filterTabs, purchaseFilters, saleFilters } from './tradeStages'

/** What members have sold to each other. */
export default withTexts((texts) =>
  defineOrderList({
    title: '交易记录',
    list: loveMallApiMap.userOrderList,
    limit: 3,
    endsWithShortPage: true,
    reload: 'show',
    groups: [
      {
        name: '售卖订单',
        query: { type: MemberTradeType.sale },
        tabs: filterTabs(saleFilters, (seller_order_status) => ({ seller_order_status })),
      },
      {
        name: '购买订单',
        query: { type: MemberTradeType.purchase },
        tabs: filterTabs(purchaseFilters, (buyer_order_status) => ({ buyer_order_status })),
      },
    ],
    // The side comes from the `type` in the third argument, not from the order.
    order: (order, _, { type }) => tradeContent(order, type === MemberTradeType.sale, texts()),
    // The detail page reads `order_id` from its query, while the trade carries the number as `id`.
    link: ({ id }) => formatAddress({ route: './trade-record-detail', query: { order_id: id } }),
  }),
)
