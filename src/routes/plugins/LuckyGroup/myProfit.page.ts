/*
 * Shows what a member holds and, below it, the entries of their income. `userDetail` fills the
 * head and `myProfitList` the rows. The chosen tab adds `send_type` to the list's query and the
 * chosen filter `money_type`, so the two combine.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf, withSign } from '@/modules/records/recordParts'
import { handleTime } from '@/utils/values/dates'
import { balanceName, numSystemVal, scoreName } from '@/utils/values/money'
import { luckyGroupApi } from './api'

export default defineLedger({
  title: '我的收益',
  info: luckyGroupApi.userDetail,
  reload: 'show',
  list: luckyGroupApi.myProfitList,
  limit: 10,
  // A figure that converts to nothing falls back to 0.00, the same text that stands there in the
  // meantime. Pending income counts as 0 where the server leaves it out.
  head: ({ user, balance, score, commission, frozen_commission = 0 }) => ({
    person: personOf(user),
    figures: [
      { title: balanceName(), value: numSystemVal(balance) || '0.00', meanwhile: '0.00' },
      { title: scoreName(), value: numSystemVal(score) || '0.00', meanwhile: '0.00' },
      { title: '收入', value: numSystemVal(commission) || '0.00', meanwhile: '0.00' },
    ],
    lines: [`待结算收入：${frozen_commission}`],
  }),
  tabs: [
    { name: '待结算', query: { send_type: 'wait' } },
    { name: '已结算', query: { send_type: 'finish' } },
  ],
  filters: [
    {
      kind: 'choice',
      title: '收益类型',
      options: [
        { name: '余额', query: { money_type: 'balance' } },
        { name: '积分', query: { money_type: 'score' } },
        { name: '收入', query: { money_type: 'commission' } },
      ],
    },
  ],
  // Each entry is shown as a gain, whatever its account; the note appears only with an order
  // number.
  row: ({ desc: title, created_at, order_no, money }) => ({
    title,
    time: handleTime(created_at),
    amount: withSign('+', money, 'good'),
    note: order_no && `订单编号：${order_no}`,
  }),
})
