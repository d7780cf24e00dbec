import { plainLine } from '@/modules/orders/mallOrder'
import { defineWriteOffDetail } from '@/modules/writeOff/defineWriteOffDetail'
import { withQuery } from '@/utils/page/withQuery'
import { handleTime } from '@/utils/values/dates'
import { dollarsSymbol } from '@/utils/values/money'
import { told } from '@/utils/values/told'
import { merchantClerkApi } from '../api'

export default withQuery({ id: 0 }, ({ id }) =>
  defineWriteOffDetail({
    title: '核销记录详情',
    load: () => merchantClerkApi.record({ id }),
    order: ({ store_name, logo_img, detail = [], order = {}, user, order_no, clerkUser, created_at }) => ({
      head: { name: store_name, logo: logo_img },
      goods: detail.map((line) => ({ ...plainLine(line), order_source: 'Store' })),
      total: {
        words: `共${detail.length}件商品 合计:`,
        amount: `${dollarsSymbol('store')}${order.pay_money ?? 0}`,
      },
      lines: {
        自提手机号: user?.mobile,
        订单编号: order_no,
        提货码: order.clerk_code,
        下单时间: handleTime(order.created_at),
        支付时间: handleTime(order.pay_time),
        核销时间: handleTime(created_at),
        核销员: clerkUser && `${clerkUser.nickname ?? ''}${told`(ID:${clerkUser.id})` ?? ''}`,
      },
    }),
    confirm: () => undefined,
  }),
)
