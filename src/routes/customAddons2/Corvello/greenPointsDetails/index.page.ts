import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { oneself, signed } from '@/modules/records/recordParts'
import { corvelloApi, ScoreState, type CorvelloUserInfo } from '../api'

const pointsThatAre = (type: ScoreState) =>
  ledgerList({
    list: corvelloApi.greenPoints,
    query: { type },
    limit: 10,
    emptyText: '暂无明细',
    row(change, _, { green_score_custom_name: name = '' }: Partial<CorvelloUserInfo>) {
      const amount = signed(change.change_type, change.amount)
      return {
        title: change.title,
        amount: change.change_type === 'add' ? { ...amount, text: `${name}${amount.text}` } : amount,
        status: { text: change.settle_status_text },
        lines: {
          订单编号: type === ScoreState.converted ? undefined : change.order_no,
          下单时间: change.time,
        },
      }
    },
  })

export default defineLedger({
  title: ({ green_score_custom_name: name = '' }) => `${name}明细`,
  info: corvelloApi.account,
  head: ({ green_score_custom_name: name = '', green_score }) => ({
    person: oneself(),
    figures: [{ title: `可用${name}`, value: green_score }],
  }),
  tabs: [
    { name: '待结算', own: pointsThatAre(ScoreState.waiting) },
    { name: '已结算', own: pointsThatAre(ScoreState.settled) },
    { name: '已转换', own: pointsThatAre(ScoreState.converted) },
  ],
})
