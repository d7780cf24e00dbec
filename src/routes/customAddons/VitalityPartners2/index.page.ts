import { h } from 'vue'
import krEmpty from '@/components/krEmpty.vue'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { signed } from '@/modules/records/recordParts'
import { toast } from '@/platform/toast'
import { withQuery } from '@/utils/page/withQuery'
import { safeParseJSON } from '@/utils/values/data'
import { handleTime } from '@/utils/values/dates'
import { keepDecimal, type Amount } from '@/utils/values/money'
import {
  BusinessType,
  cloudStockRewardApi,
  type CloudStockReward,
  type EqualLevelReward,
  type StockProfit,
} from './api'

/** The amounts that the page before this one shows. */
type Amounts = Partial<
  Record<
    | 'equal_award_frozen_price'
    | 'equal_award_price'
    | 'total_equal_award_price'
    | 'difference_profit'
    | 'loss_amount',
    Amount
  >
>
const amountText = (amount: Amount = 0) => keepDecimal(Number(amount) || 0)

const monthFilter = {
  kind: 'month',
  label: (month: string) => (month ? month.replace('-', '年') + '月' : handleTime(new Date(), 'YYYY年MM月')),
  query: (month: string) => ({ month }),
} as const

const rewardRow = (reward: CloudStockReward, amount?: Amount) => ({
  title: handleTime(reward.created_at),
  amount: signed('add', amountText(amount)),
})

const goodsLines = ({ goods_name, num }: CloudStockReward) => ({ 商品名称: goods_name, 商品件数: num })
const buyerLines = ({ from_user_id, from_user_mobile }: CloudStockReward) => ({
  ID: from_user_id,
  手机号: from_user_mobile,
})

const equalLevelRow = (reward: EqualLevelReward) => ({
  ...rewardRow(reward, reward.change_num),
  lines: {
    ...buyerLines(reward),
    ...goodsLines(reward),
    奖励类型: reward.capital_type_text,
    订单编号: reward.order_no,
    订单说明: reward.desc,
  },
})

function defineEqualLevelRewards(amounts: Amounts, firstTab: number) {
  const { equalLevel: list } = cloudStockRewardApi
  return defineLedger({
    title: '平级奖',
    head: () => ({
      main: { title: '累计金额(元)', value: amountText(amounts.total_equal_award_price) },
      figures: [
        { title: '待结算(元)', value: amountText(amounts.equal_award_frozen_price) },
        { title: '已结算(元)', value: amountText(amounts.equal_award_price) },
      ],
    }),
    firstTab,
    tabs: [
      {
        name: '待结算',
        own: ledgerList({
          list,
          query: { active_name: 'noSettlement', month: '' },
          limit: 10,
          row: equalLevelRow,
        }),
      },
      {
        name: '已结算',
        own: ledgerList({
          list,
          query: { active_name: 'settlement', month: '' },
          filters: [monthFilter],
          limit: 10,
          row: equalLevelRow,
        }),
      },
    ],
  })
}

interface Profits {
  title: string
  total?: Amount
  list: typeof cloudStockRewardApi.lost
  linesOf?(profit: StockProfit): Record<string, string>
}

function defineProfits({ title, total, list, linesOf }: Profits) {
  return defineLedger({
    title,
    head: () => ({ main: { title: '累计金额(元)', value: amountText(total) } }),
    filters: [
      monthFilter,
      {
        kind: 'choice',
        title: '业务类型',
        placeholder: '全部',
        options: [
          { name: '全部', query: { type: BusinessType.all } },
          { name: '上级配货', query: { type: BusinessType.fromAbove } },
          { name: '下级补货', query: { type: BusinessType.restocking } },
          { name: '会员买货', query: { type: BusinessType.members } },
        ],
      },
    ],
    list,
    query: { month: '' },
    limit: 10,
    row: (profit) => ({
      ...rewardRow(profit, profit.money),
      lines: {
        ...buyerLines(profit),
        ...linesOf?.(profit),
        ...goodsLines(profit),
        订单编号: profit.order_no,
      },
    }),
  })
}

/** What an agent's stock in the cloud has brought or cost, by the amount that was tapped. */
export default withQuery({ code: '', params: '' }, ({ code, params }) => {
  const amounts = safeParseJSON<Amounts>(params, {})
  const { priceDifference, lost } = cloudStockRewardApi
  switch (code) {
    case 'pending_level_reward':
      return defineEqualLevelRewards(amounts, 0)
    case 'settled_level_reward':
      return defineEqualLevelRewards(amounts, 1)
    case 'price_difference':
      return defineProfits({
        title: '差价利润',
        total: amounts.difference_profit,
        list: priceDifference,
        linesOf: ({ type_text }) => ({ 业务类型: type_text }),
      })
    case 'forfeited_amount':
      return defineProfits({ title: '流失金额', total: amounts.loss_amount, list: lost })
    default:
      toast('没有code参数')
      return defineLedger({ title: '奖励明细', panel: () => h(krEmpty) })
  }
})
