import { h } from 'vue'
import { defineResult } from '@/modules/result/defineResult'
import { formatAddress, usePage } from '@/platform/pages'
import { useRootStore } from '@/store/root'
import { withQuery } from '@/utils/page/withQuery'
import { dollarsSymbol, keepDecimal } from '@/utils/values/money'
import { payResultApi, quickPayApi } from './api'
import { outcomeOf } from './outcome'
import StoreResult from './StoreResult.vue'
import TimeLeft from './TimeLeft.vue'

const orderList = '/plugins/pages/order/list'

/** How a payment has ended, for the kinds of orders that name no page of their own. */
export default withQuery(
  { payCode: 0, trade_id: '', paytext: '', main_order_id: '', submitKey: '' },
  ({ payCode, trade_id, paytext, main_order_id, submitKey }) => {
    usePage({ background: 'var(--accent)', color: '#fff' })
    const ordersPage =
      paytext === '拼团成功'
        ? `${orderList}?tabIndex=2`
        : main_order_id
          ? formatAddress({ route: '/plugins/pages/order/detail', query: { id: main_order_id } })
          : `${orderList}?tabIndex=0`
    const home = useRootStore().indexPageUrl

    if (submitKey === 'Store') {
      return () => h(StoreResult, { payCode, trade_id, buttons: { home, orders: ordersPage } })
    }
    return defineResult({
      title: '支付结果',
      async load() {
        const isPaid = (await outcomeOf(payCode, trade_id)) === 1
        // The outcome counts, also while its figures can't be had.
        const [paid, order] = await Promise.allSettled([
          trade_id ? quickPayApi.getCredit({ trade_id }) : undefined,
          trade_id && !isPaid ? payResultApi.order({ trade_id }) : undefined,
        ])
        return {
          isPaid,
          ...(paid.status === 'fulfilled' && paid.value),
          ...(order.status === 'fulfilled' && order.value),
        }
      },
      result: ({ isPaid, pay_money, credit_money = 0, remaining_seconds }) => ({
        look: isPaid ? 'done' : 'failed',
        title: isPaid ? '支付成功' : '支付失败',
        ...(Number(pay_money) > 0 && {
          amount: dollarsSymbol('store') + keepDecimal(pay_money ?? 0),
          text: `已支付${pay_money}元，剩余未支付赊账${credit_money}元`,
        }),
        panel: remaining_seconds ? h(TimeLeft, { seconds: remaining_seconds }) : undefined,
        buttons: [
          { name: '返回首页', leads: home },
          { name: '查看订单', leads: ordersPage },
        ],
      }),
    })
  },
)
