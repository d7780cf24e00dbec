import { defineIncomeCentre, incomeTile } from '@/modules/ledger/defineIncomeCentre'
import { prizeRow } from '@/modules/records/prizeRow'
import { filled, withUnit } from '@/modules/records/recordParts'
import { handleTime } from '@/utils/values/dates'
import { told } from '@/utils/values/told'
import { IncomeType, shortVideoApi } from '../api'

export default defineIncomeCentre({
  title: '短视频分红',
  async info() {
    const { user_info, ...centre } = await shortVideoApi.income()
    return { ...user_info, ...centre }
  },
  infoFirst: true,
  tiles: ({ income = {}, ...centre }) =>
    Object.entries(income).map(([field, title]) => incomeTile(title, Reflect.get(centre, field))),
  tabs: [
    { name: '带货分红', query: { type: IncomeType.orders } },
    { name: '观看奖励', query: { type: IncomeType.watching } },
  ],
  list: shortVideoApi.rewards,
  limit: 10,
  row: (reward) => {
    const money = { text: told`${reward.reward}元`, tone: 'good' as const }
    if (!reward.order_no)
      return {
        title: reward.task_name,
        amount: money,
        time: `奖励时间：${handleTime(reward.created_at)}`,
      }
    return {
      ...prizeRow.timed(reward, '下单时间'),
      lines: filled({
        订单编号: reward.order_no,
        订单金额: withUnit(reward.order_money),
        分红金额: money,
      }),
    }
  },
})
