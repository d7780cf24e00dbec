/*
 * The start page of the invitation bonus: the member's figures as tiles, above four tabs of
 * records. The member's info is asked for once and feeds both the tiles and the filters of the
 * market tab. Three tabs bring lists of their own; the wholesalers' tab has none and shows the
 * list of the page itself.
 */
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { oneself } from '@/modules/records/recordParts'
import type { Figure } from '@/modules/records/types'
import { given } from '@/utils/server/failure'
import { handleTime } from '@/utils/values/dates'
import { moneyText } from '@/utils/values/money'
import { invitationBonusApi, SettledStatus, type InvitationUserData } from './api'
import { marketList } from './market'
import { assetName, cycleStatus, memberHead } from './memberAssets'

const folder = '/customAddons3/InvitationBonus'

/**
 * Tiles without `opens` lead nowhere. The locked quota is told in a tip unless the mall hides it,
 * and the reward tile is there only for members whose info asks for it.
 */
const tiles = (info: Partial<InvitationUserData>): Figure[] => [
  {
    title: assetName(info, 'bonus_name'),
    value: info.bonus_price || 0,
    opens: `${folder}/dividendDistribution`,
  },
  {
    title: assetName(info, 'allowance_name'),
    value: info.allowance || 0,
    opens: `${folder}/InvestmentAllowance`,
  },
  { title: '累计数量', value: info.goods_num || 0 },
  { title: '累计服务分红额度', value: info.total_service_quota || 0 },
  {
    title: '当前服务分红额度',
    value: info.service_quota || 0,
    tip: info.is_hidden_lock_capital ? undefined : `已封锁服务分红额度：${info.lock_service_quota || 0}`,
  },
  { title: '红包', value: info.redpack || 0, opens: '/customAddons4/RedEnvelopeActivity/index' },
  ...(info.is_show_reward_income
    ? [
        {
          title: assetName(info, 'income_name'),
          value: info.reward_income || 0,
          opens: `${folder}/rewardAssets`,
        },
      ]
    : []),
]

const quantities = ledgerList({
  list: invitationBonusApi.getGoodsNumLog,
  limit: 5,
  filters: [
    {
      kind: 'choice',
      title: '数量统计',
      options: [
        { name: '已结算', query: { status: SettledStatus.settled } },
        { name: '未结算', query: { status: SettledStatus.unsettled } },
      ],
    },
  ],
  // The buyer comes as `orderUser` here, not as `user` like in the other lists.
  row: ({ orderUser, order_no, pay_money, order_time, goods_num }) => ({
    ...memberHead(orderUser),
    lines: {
      '订单号：': order_no || '-',
      '实付金额：': pay_money || '-',
      '下单时间：': handleTime(order_time) || '-',
      奖励数量: goods_num || 0,
    },
  }),
})

const rewards = ledgerList({
  list: invitationBonusApi.getServicePoolLog,
  limit: 5,
  // Counts use `??`, so a count of 0 is shown as 0 and only a missing one as a dash. The price is
  // tested for truth instead, so the number 0 gives a dash too.
  row: (cycle) => ({
    icon: 'clock-o',
    title: `周期：${cycle.cid || '--'}`,
    status: cycleStatus(cycle.status),
    lines: {
      我的数量: cycle.user_goods_num ?? '-',
      全网数量: cycle.total_goods_num ?? '-',
      单数量收益: cycle.goods_num_price ? moneyText(cycle.goods_num_price) : '-',
      结算时间: handleTime(cycle.send_time) || '-',
      本期奖励: { text: cycle.reward_money || 0, tone: 'good' },
    },
  }),
})

export default defineLedger({
  title: '招商权益',
  // A mall that has set nothing may send no settings.
  info: async () => {
    const info = await given(invitationBonusApi.getUserInfo())
    // An empty config means that the settings have come and hide nothing, and the market tab then
    // offers its orders. Left undefined, it would look as if they were still awaited.
    return { ...info, config: info.config ?? {} }
  },
  head: (info) => ({ person: oneself(), figures: tiles(info) }),
  tabs: [
    { name: '推广市场', own: marketList },
    { name: '批发商', caption: (_, { count }) => `数量：${count || 0}人` },
    { name: '数量统计', own: quantities },
    { name: '奖励情况', own: rewards },
  ],
  list: invitationBonusApi.getWholesalerData,
  limit: 5,
  row: ({ user, person_achievement }) => ({
    ...memberHead(user),
    lines: { 消费金额: person_achievement || '--' },
  }),
  reload: 'show',
})
