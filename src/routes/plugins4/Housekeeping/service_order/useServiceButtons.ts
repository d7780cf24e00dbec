import { ServiceStatus } from '@/modules/booking/orderApi'
import { mallTrade } from '@/modules/cashier/trades'
import { symbolOf } from '@/modules/orderKinds'
import type { OrderButton } from '@/modules/orders/orderButtons'
import { askModal } from '@/platform/modal'
import { openPage, usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { mallApi } from '@/utils/api'
import type { OrderTexts } from '@/utils/api/records/order'
import { moneyText } from '@/utils/values/money'
import { reserveOrderApi, serviceCardApi, type ServiceOrderRecord } from '../api'
import {
  cancelQuestion,
  pageTypeOf,
  serviceActions,
  serviceOrders,
  servicePage,
  type ServiceAction,
} from '../serviceOrder'

function afterSalesName({ is_feedback = 0 }: ServiceOrderRecord, { is_feedback_text }: OrderTexts) {
  return is_feedback > 0 && is_feedback_text ? is_feedback_text[is_feedback] || '售后处理中' : '申请售后'
}

type Button = OrderButton<ServiceOrderRecord>

/** The buttons of an order in the list, or on its own page, which is left once it has nothing more to show. */
export function useServiceButtons(isOwnPage = false) {
  const page = usePage()

  const buttons: Record<ServiceAction, Button> = {
    cancel: {
      key: 'cancelService',
      name: '取消订单',
      look: 'later',
      async act({ id }, { settle }) {
        if (!(await askModal({ content: '您确定要取消该订单吗？' }))) return
        const closed = { id, order_status: ServiceStatus.cancelled }
        await settle(mallApi.order.updateOrder.reply(closed, { showLoading: true }))
        if (isOwnPage) page.redirect(serviceOrders, { tabIndex: 0 })
      },
    },
    pay: {
      key: 'payService',
      name: '去付款',
      look: 'main',
      async act(order, { openCashier }) {
        const total = moneyText(order.pay_money, symbolOf(order))
        await openCashier(await mallTrade([order.id]), total, `${serviceOrders}?tabIndex=2`)
      },
    },
    afterSales: {
      key: 'afterSales',
      name: '申请售后',
      act({ is_feedback = 0, detail: [line] }, { changed }) {
        if (is_feedback > 0) return openPage('/plugins/pages/refund/detail', { orderId: line?.id })
        const query = { order_detail_id: line?.id ?? 0, shipping_status: 0, key: 'reserve' }
        return openPage('/plugins/pages/refund/index', query, { on: { update: changed } })
      },
    },
    reserve: {
      key: 'reserve',
      name: '去预约',
      look: 'main',
      act(order, { changed }) {
        const { id: order_id, store_id, mall_logo: avatar, reserve, detail } = order
        const [line] = detail
        const employee_selection = Number(reserve?.employee_selection)
        const entry = { store_id, avatar, name: '到店分配', isSelected: false, isStore: true, user_id: 0 }
        const query = {
          pageType: pageTypeOf(order),
          goods_id: line?.goods_id,
          sku_id: line?.goods_attr_id,
          employee_selection,
          order_id,
          ...(store_id && { store_id, ...([1, 3].includes(employee_selection) && { storeData: entry }) }),
        }
        openPage('/plugins2/reserveService/technicianSelect', query, { on: { refresh: changed } })
      },
    },
    reserveCode: { key: 'verificationCode', name: '出示预约码', look: 'main' },
    confirm: {
      key: 'acceptService',
      name: '确认验收',
      look: 'main',
      async act({ id: order_id }, { settle }) {
        if (!(await askModal({ content: '确认验收吗？' }))) return
        await settle(reserveOrderApi.acceptance.reply({ order_id }, { showLoading: true }))
        if (isOwnPage) page.backLater(500)
      },
    },
    rebuy: { key: 'rebuy', name: '再次购买', act: (order) => openPage(servicePage(order)) },
    cancelReserve: {
      key: 'cancelReserve',
      name: '取消预约',
      look: 'later',
      async act(order, { changed }) {
        if (!(await askModal({ content: cancelQuestion(order) }))) return
        await serviceCardApi.cancelReservation({ main_order_id: order.id }, { showLoading: true })
        toast('取消预约成功！')
        await changed()
        page.backLater(500)
      },
    },
    comment: {
      key: 'commentService',
      name: '去评价',
      look: 'main',
      act: (order) =>
        openPage('/plugins4/Housekeeping/service_order/commentEdit', {
          pageType: pageTypeOf(order),
          order_id: order.id,
        }),
    },
  }

  return (order: ServiceOrderRecord, texts: OrderTexts): Button[] =>
    serviceActions(order).map((action) =>
      action === 'afterSales'
        ? { ...buttons.afterSales, name: afterSalesName(order, texts) }
        : buttons[action],
    )
}
