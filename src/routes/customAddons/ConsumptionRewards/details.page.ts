import { defineLedger } from '@/modules/ledger/defineLedger'
import { withQuery } from '@/utils/page/withQuery'
import { handleTime } from '@/utils/values/dates'
import { moneyText } from '@/utils/values/money'
import { told } from '@/utils/values/told'
import { consumptionRewardsApi, GainType } from './api'

const labels: Record<number, string> = { [GainType.signIn]: '签到', [GainType.order]: '下单加速' }

export default withQuery({ id: '' }, ({ id }) =>
  defineLedger({
    title: '查看详情',
    head: (_, { settle_score = 0, score = 0 }) => ({
      person: false,
      figures: [
        { title: '已获取', value: settle_score },
        { title: '待获取', value: score },
      ],
    }),
    list: consumptionRewardsApi.gains,
    query: { id },
    emptyText: '暂无明细',
    row: (gain) => ({
      title: labels[gain.type] ?? '',
      amount: { text: moneyText(gain.price, '+'), tone: 'good' },
      lines:
        gain.type === GainType.order
          ? { '来源：': told`用户（${gain.order_user_id}）下单` ?? '用户下单', '订单编号：': gain.order_no }
          : {},
      note: `时间：${handleTime(gain.sign_time)}`,
    }),
  }),
)
