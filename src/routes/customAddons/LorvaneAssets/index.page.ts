import { defineLedger } from '@/modules/ledger/defineLedger'
import { oneself, signed } from '@/modules/records/recordParts'
import { formatAddress } from '@/platform/pages'
import { lorvaneApi } from './api'

const folder = '/customAddons/LorvaneAssets'

export default defineLedger({
  title: ({ custom_name = '' }) => custom_name,
  info: lorvaneApi.summary,
  whenOff: 'notice',
  reload: 'show',
  head: ({ custom_name = '', statistics = {} }) => {
    const { amount = 0, total_withdraw_amount = 0, total_actual_withdraw_amount = 0 } = statistics
    const query = {
      total_actual_withdraw_amount,
      total_withdraw_amount,
      withdrawable: amount,
      custom_name,
    }
    return {
      person: oneself(),
      figures: [
        { title: '未结算', value: statistics.unsettled_amount ?? 0 },
        { title: '已结算', value: statistics.settled_amount ?? 0 },
        { title: '可提现', value: amount },
      ],
      buttons: [
        { name: '提现记录', needs: 'info', opens: formatAddress({ route: `${folder}/withdrawList`, query }) },
        { name: '立即提现', opens: `${folder}/withdraw` },
      ],
    }
  },
  tabs: [
    { name: '未结算', query: { status: 0 } },
    { name: '已结算', query: { status: 1 } },
  ],
  list: lorvaneApi.rewards,
  row: (reward) => ({
    title: reward.desc,
    time: reward.created_at,
    amount: signed('add', reward.amount),
    lines: { 订单编号: reward.order_no },
  }),
})
