import { defineOrderList } from '@/modules/orders/defineOrderList'
import { formatAddress } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { loveMallApiMap } from './api'
import { withTexts } from './texts'
import { payButton, tradeContent } from './tradeParts'
import { CentreTradeType, type CentreTradeOrder } from './trades'
import { filterTabs, purchaseFilters, saleFilters, stageOf } from './tradeStages'

const isUnpaid = (order: CentreTradeOrder) =>
  order.type === CentreTradeType.purchase && stageOf(order, false) === 'open'

/** What a member has sold and bought at the centres of cities. */
const list = (type: string) =>
  withTexts((texts) =>
    defineOrderList({
      title: '交易记录',
      start: { group: type === 'buy' ? 1 : 0 },
      list: loveMallApiMap.orderList,
      limit: 10,
      endsWithShortPage: true,
      reload: 'show',
      groups: [
        {
          name: '售卖订单',
          query: { type: 'sell' },
          tabs: filterTabs(saleFilters, (status) => ({ status })),
        },
        {
          name: '购买订单',
          query: { type: 'buy' },
          tabs: filterTabs(purchaseFilters, (status) => ({ status })),
        },
      ],
      order: (order, _, { type }) => tradeContent(order, type === 'sell', texts()),
      buttons: (order) => (isUnpaid(order) ? [payButton] : []),
      link: (order) =>
        formatAddress({
          route: isUnpaid(order) ? './bind-buy' : './order-info',
          query: { order_id: order.id },
        }),
    }),
  )

export default withQuery({ type: 'sell' }, ({ type }) => list(type))
