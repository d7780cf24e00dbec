import { filterTable } from '@/utils/values/filters'
import type { RecordContent } from '@/modules/records/types'
import { callPhone } from '@/platform/phoneCall'
import { toast } from '@/platform/toast'
import type { CustomerFilter, CustomerRow } from '@/utils/api/records/team'
import { $form } from '@/utils/values/form'
import { keepDecimal, type Amount } from '@/utils/values/money'
import type { CustomerFigures, CustomerOrder } from './api'

/** The figures of a promoter's customers, in their order, and whom each counts; the last one counts purchases. */
export const customerFigures: Record<keyof CustomerFigures, { title: string; counts?: CustomerFilter }> = {
  add_counts: { title: '今日新增', counts: 'today_new' },
  active_counts: { title: '今日活跃', counts: 'today_active' },
  loss_counts: { title: '近期未访', counts: 'recent_inactive' },
  add_order_counts: { title: '今日下单', counts: 'today_orders' },
  pay_order_counts: { title: '今日首购', counts: 'today_acquisitions' },
  total_price: { title: '新增业绩' },
}

const { fixedCut } = filterTable

/** A member's number as the mall lets it be read. */
const shownMobile = (mobile = '', isHidden: boolean) =>
  isHidden ? mobile && $form.formatTel(mobile) : mobile

function call(who: string, mobile: string, isHidden: boolean) {
  if (isHidden || mobile.includes('*')) return toast('暂无权限拨打电话')
  return mobile ? callPhone(mobile, who) : toast('暂无电话号码')
}

/** A customer with what they and those whom they have brought have done. */
export function customerRow(customer: CustomerRow, hidesMobile: boolean): RecordContent {
  const mobile = shownMobile(customer.mobile, hidesMobile)
  const nickname = customer.nickname || mobile || '用户'
  return {
    person: {
      avatar_url: customer.avatar_url,
      nickname,
      id: customer.user_id || '0',
      marks: [customer.level_name, mobile, customer.created_at],
    },
    figures: [
      { title: '订单数量(个)', value: customer.order_num || 0 },
      { title: '消费金额(元)', value: fixedCut(customer.order_money) },
      { title: '收入金额(元)', value: fixedCut(customer.total_commission) },
      { title: '有效客户(人)', value: customer.active_user_team_total || 0 },
      { title: '流失客户(人)', value: customer.loss_user_team_total || 0 },
      { title: '客户订单(单)', value: customer.user_team_order_total || 0 },
    ],
    actions: [{ name: '拨打电话', run: () => call(nickname, mobile, hidesMobile) }],
  }
}

const yuan = (amount: Amount = 0) => `${keepDecimal(amount)}元`

/** As text, or as a record that names none while its number is 0. */
function levelOf({ level_name: level }: NonNullable<CustomerOrder['user']>) {
  if (level === null || typeof level !== 'object') return level
  return Number(level.level) ? level.name : undefined
}

/** An order of a customer. */
export function customerOrderRow(order: CustomerOrder, hidesMobile: boolean): RecordContent {
  const { user = {} } = order
  return {
    person: {
      avatar_url: user.avatar_url,
      nickname: user.nickname || '用户',
      id: user.id || '0',
      marks: [levelOf(user)],
    },
    lines: {
      手机号: shownMobile(user.mobile, hidesMobile),
      订单编号: order.order_no ?? '',
      商品金额: yuan(order.pay_money),
      订单业绩: yuan(order.goods_price),
      商品运费: yuan(order.shipping_money),
      支付时间: order.pay_time_text ?? '',
    },
  }
}
