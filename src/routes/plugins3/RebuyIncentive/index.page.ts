/*
 * Lists the member's rebuy rewards under their account tiles, with a filter by month. Each row
 * leads on to two pages about the same reward: the goods figure opens the goods, and the action
 * opens the orders.
 */
import { defineIncomeCentre } from '@/modules/ledger/defineIncomeCentre'
import { accountFigure } from '@/modules/records/recordParts'
import { formatAddress } from '@/platform/pages'
import { keepDecimal } from '@/utils/values/money'
import { rebuyApi } from './api'

/**
 * Both target pages read `reward_id` from their address, so the name has to match theirs.
 */
const behind = (page: string, reward_id: number) =>
  formatAddress({ route: `/plugins3/RebuyIncentive/${page}`, query: { reward_id } })

export default defineIncomeCentre({
  title: '复购激励',
  info: rebuyApi.info,
  marks: () => [],
  tiles: ({ accountList = [] }) => accountList.map(accountFigure),
  filters: [{ kind: 'month', query: (month) => ({ month }) }],
  list: rebuyApi.rewards,
  limit: 10,
  // `id` goes into the links only. A reward without `money` counts as 0, which `keepDecimal`
  // writes as 0.00.
  row: ({ id, created_at = '', ...reward }) => ({
    title: `奖励时间：${created_at}`,
    figures: [
      { title: '商品总金额', value: reward.total_goods_price },
      { title: '商品总数量', value: reward.total_goods_num, opens: behind('rebuy_goods', id) },
      { title: '直推会员数量', value: reward.total_child_num },
      { title: '奖励类型', value: reward.reward_type_text },
      { title: '条件类型', value: reward.condition_text },
      { title: '奖励金额', value: keepDecimal(reward.money ?? 0) },
    ],
    actions: [{ name: '查看详情', opens: behind('rebuy_list', id) }],
  }),
})
