import { defineOrderPage } from '@/modules/orders/defineOrderPage'
import { mallOrder, plainLine } from '@/modules/orders/mallOrder'
import { formatAddress } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { storeSalesApi } from './api'

const remarkPage = (remark: string) =>
  formatAddress({
    route: '/plugins2/Store/orderSales/remark',
    query: { remark: JSON.stringify(remark) },
  })

export default withQuery({ id: 0 }, ({ id }) =>
  defineOrderPage({
    load: () => storeSalesApi.order({ id }),
    order(order) {
      const content = mallOrder({ ...order, order_source: 'Store' })
      return {
        ...content,
        goods: order.detail.map(plainLine),
        lines: { ...content.lines, 买家留言: { text: '查看', opens: remarkPage(order.remark ?? '') } },
      }
    },
    buttons: () => [],
  }),
)
