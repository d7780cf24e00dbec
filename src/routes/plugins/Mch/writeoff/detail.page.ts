import { askedBack, isInAfterSales } from '@/modules/orders/afterSales'
import { piecesOf, plainLine } from '@/modules/orders/mallOrder'
import { defineWriteOffDetail } from '@/modules/writeOff/defineWriteOffDetail'
import { withQuery } from '@/utils/page/withQuery'
import { handleTime } from '@/utils/values/dates'
import { moneyText } from '@/utils/values/money'
import { merchantClerkApi } from '../api'

export default withQuery({ id: 0 }, ({ id }) =>
  defineWriteOffDetail({
    load: () => merchantClerkApi.order({ id }),
    order: ({ detail = [], ...order }) => ({
      head: { name: order.store_name, logo: order.logo_img },
      // The first stands for all of them.
      goods: detail
        .slice(0, 1)
        .map((line) => ({ ...plainLine(line), ...askedBack(detail.find(isInAfterSales) ?? line) })),
      total: {
        words: `${piecesOf(detail)}合计:`,
        amount: moneyText(order.pay_money),
      },
      lines: {
        提货码: order.id,
        下单时间: handleTime(order.created_at),
        支付时间: handleTime(order.pay_time),
        下单商户: order.store_name,
        自提手机号: order.user_mobile,
      },
    }),
    confirm: ({ is_waiting, detail }) =>
      is_waiting === 0
        ? undefined
        : {
            lines: detail,
            send: () => merchantClerkApi.writeOff.reply({ id }, { showLoading: true }),
            next: (isDone) => (isDone ? '/plugins/Mch/writeoff/historyList' : undefined),
          },
  }),
)
