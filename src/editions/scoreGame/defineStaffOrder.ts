import { h } from 'vue'
import { defineSellerOrder } from '@/modules/backOffice/defineSellerOrder'
import type { OrderContent } from '@/modules/orders/types'
import { withUnit } from '@/modules/records/recordParts'
import { withQuery } from '@/utils/page/withQuery'
import { given } from '@/utils/server/failure'
import type { ScoreOrderLine, StaffScoreOrder } from './orderApi'
import ProjectLines from './ProjectLines.vue'
import { ratingButtons, scoreOrderAmounts, scoreOrderState } from './scoreOrder'

function staffOrder(order: StaffScoreOrder): OrderContent {
  const { user, detail, refuse_desc } = order
  const [first] = detail
  return {
    status: scoreOrderState(order),
    amounts: scoreOrderAmounts(order),
    lines: {
      用户信息: user?.nickname,
      手机号码: user?.mobile,
      服务次数: user && withUnit(first?.to_project_num, '次'),
      到店次数: user && withUnit(first?.to_shop_num, '次'),
      订单编号: { text: order.order_no, copy: true },
      下单时间: order.created_at,
      支付方式: order.pay_type_text,
      退单原因: refuse_desc || undefined,
    },
  }
}

/**
 * An order on the page of those who serve in a shop: its front desk, its therapists. `line` leaves out what is none of
 * their business.
 */
export const defineStaffOrder = (
  load: (query: { id: number }) => Promise<StaffScoreOrder>,
  line: (line: ScoreOrderLine) => ScoreOrderLine,
) =>
  withQuery({ id: 0 }, ({ id }) =>
    defineSellerOrder({
      async load() {
        const order = await given(load({ id }))
        return { ...order, detail: (order.detail ?? []).map(line) }
      },
      reload: 'show',
      order: staffOrder,
      panel: ({ detail }) => h(ProjectLines, { lines: detail }),
      buttons: (order) => ratingButtons(order, '去评价'),
    }),
  )
