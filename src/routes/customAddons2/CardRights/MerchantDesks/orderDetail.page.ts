import { h } from 'vue'
import { defineOrderPage } from '@/modules/orders/defineOrderPage'
import { withQuery } from '@/utils/page/withQuery'
import { given } from '@/utils/server/failure'
import { isUnpaid, orderButtons, stateOf, type KnownOrder } from '../cardOrder'
import { yuanText } from '../offers'
import { orderCalls } from '../orderCalls'
import { CardRightsOrderKind } from '../records'
import BoughtItem from './BoughtItem.vue'

const mainCard = 1

/** One order, as its buyer or the merchant sees it. */
export default withQuery({ id: 0, type: '0', isDesk: '' }, ({ id, type, isDesk: viewer }) => {
  const kind = type === '0' ? CardRightsOrderKind.card : CardRightsOrderKind.service
  const isDesk = viewer === 'true'
  return defineOrderPage({
    title: '订单详情',
    load: async (): Promise<KnownOrder> => ({
      ...(await given(orderCalls[kind][isDesk ? 'desk' : 'own'].detail({ id }))),
      kind,
    }),
    order: (order) => ({
      status: stateOf(order),
      amounts: {
        原价: yuanText(order.price),
        折扣: yuanText(order.discount_quota),
        随机减: yuanText(order.rand_fee),
        实付: yuanText(order.pay_money),
      },
      lines: {
        [order.card_type === mainCard ? '主卡ID' : '子卡ID']: order.relate_card_id || undefined,
        订单编号: { text: order.order_no || '-', copy: Boolean(order.order_no) },
        下单时间: isUnpaid(order) ? '' : order.pay_time_text || '-',
        支付方式: order.pay_type_text || '-',
      },
    }),
    panel: (order) => h(BoughtItem, { order }),
    buttons: (order) => orderButtons(order, isDesk),
  })
})
