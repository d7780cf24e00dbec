import { cloudStockApi } from '@/editions/cloudStock/api'
import { stockLedgerApi } from '@/editions/cloudStock/ledgerApi'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { handleTime } from '@/utils/values/dates'

export default defineLedger({
  title: '云仓货款',
  info: cloudStockApi.settings,
  head: ({ cloud_warehouse_price: settled = 0, ...payments }) => ({
    main: { title: '可提现货款(元)', value: settled },
    figures: [
      { title: '待结算(元)', value: payments.cloud_warehouse_frozen_price },
      { title: '已结算(元)', value: settled },
      { title: '已提现(元)', value: payments.cloud_warehouse_withdraw_price },
    ],
    buttons: [
      { name: '提现', opens: '/plugins/pages/assets/withdraw/edit?from=3' },
      { name: '转余额', opens: '/plugins/pages/assets/balance/transferMoney?modal_type=goods_balance' },
    ],
  }),
  tabs: [
    { name: '未结算', query: { status: 0 } },
    { name: '已结算', query: { status: 1 } },
  ],
  list: stockLedgerApi.payments,
  row: ({ avatar_url, buy_user_nickname, buy_user_id = '', ...payment }) => ({
    person: { avatar_url, nickname: buy_user_nickname, id: buy_user_id },
    amount: { text: `+${payment.money ?? 0}`, tone: 'good' },
    lines: {
      商品名称: payment.goods_name || '-',
      商品件数: `${payment.num ?? 0}件`,
      货款类型: payment.type,
      订单编号: payment.order_no,
    },
    time: handleTime(payment.created_at),
  }),
})
