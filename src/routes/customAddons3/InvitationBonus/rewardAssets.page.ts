/*
 * Shows the rewards of a service centre: its figures, a card of the centre, and tabs for orders,
 * pools and finances. Two replies are joined here, the centre's details as the page's info and the
 * member's data for the asset's name and the withdrawal switch. Orders and finances have lists of
 * their own, while the pools' tab uses the page's list and filters.
 */
import { h } from 'vue'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { signed } from '@/modules/records/recordParts'
import RecordPanel from '@/modules/records/RecordPanel.vue'
import type { RecordContent } from '@/modules/records/types'
import { handleTime } from '@/utils/values/dates'
import { withQuery } from '@/utils/page/withQuery'
import { useLoad } from '@/utils/server/useLoad'
import {
  invitationBonusApi,
  PoolType,
  SettledStatus,
  type InvitationUserData,
  type ServiceCentreDetail,
} from './api'
import { assetName, cycleStatus, memberHead } from './memberAssets'
import { addressOf } from './serviceCenter/centreRow'

const folder = '/customAddons3/InvitationBonus'

function centreCard(
  { name, num, ...place }: Partial<ServiceCentreDetail>,
  { config }: Partial<InvitationUserData>,
): RecordContent {
  // Withdrawal is offered only once the member's data has come with a truthy `is_withdraw`; until
  // then the card has the details alone.
  return {
    title: name || '--',
    lines: {
      '服务中心编号：': num || '--',
      '服务中心地址：': addressOf(place),
    },
    actions: [
      { name: '详情', opens: `${folder}/serviceCenter/detail` },
      ...(config?.is_withdraw ? [{ name: '提现', opens: `${folder}/withdraw/edit?from=2` }] : []),
    ],
  }
}

/**
 * Orders are told apart by `status`, but `type` has to go along, so each choice sets both.
 */
const orders = ledgerList({
  list: invitationBonusApi.getServiceCenterOrder,
  limit: 10,
  filters: [
    {
      kind: 'choice',
      title: '订单明细',
      options: [
        { name: '已结算', query: { type: 1, status: SettledStatus.settled } },
        { name: '未结算', query: { type: 2, status: SettledStatus.unsettled } },
      ],
    },
  ],
  // Without a user the record simply has no head. An order without goods gets an empty name, and
  // goods without a name get dashes.
  row: ({ order_no, user, goods, ...order }) => ({
    ...(user && memberHead(user)),
    title: `订单编号：${order_no || '--'}`,
    lines: {
      商品名称: goods ? goods.goods_name || '--' : '',
      实付金额: order.pay_money || '--',
      业绩奖励: order.reward_money || '--',
      下单时间: handleTime(order.order_time) || '--',
    },
  }),
})

const finances = ledgerList({
  list: invitationBonusApi.getUserFinance,
  query: { type: 1, status: SettledStatus.settled },
  limit: 10,
  // A change that names no type is shown as a withdrawal to a bank card.
  row: ({ type_name, change_type, change_num, created_at, desc }) => ({
    title: type_name || '提现到银行卡',
    amount: signed(change_type, change_num),
    lines: { '时间:': handleTime(created_at), '说明:': desc || '--' },
  }),
})

export default withQuery({}, () => {
  // Not loaded at once, because `info` below starts it together with the centre's details.
  const user = useLoad(() => invitationBonusApi.getUserInfo(), { immediate: false, isPart: true })
  // A function rather than a value, so that title and figures take up the mall's own name when it
  // arrives.
  const incomeName = () => assetName(user.data ?? {}, 'income_name')

  return defineLedger({
    title: incomeName,
    info: () => {
      // Not awaited: the details needn't wait for the member's data, and the usual name serves
      // meanwhile. Starting it here also renews it whenever the info is asked for again.
      void user.load()
      return invitationBonusApi.getServiceCenterDetail()
    },
    head: ({ total_reward_income, reward_income }) => {
      const name = incomeName()
      return {
        person: false,
        figures: [
          { title: `累计获得${name}`, value: total_reward_income || 0 },
          { title: `当前${name}`, value: reward_income || 0 },
        ],
      }
    },
    panel: (info) => h(RecordPanel, { record: centreCard(info, user.data ?? {}) }),
    tabs: [
      { name: '订单明细', own: orders },
      {
        name: '分红明细',
        // The achievements come with the pool list's own reply, not with the page's info, and read
        // 0 until they are there.
        caption: (_, { achievement_data }) =>
          `当前业绩：${achievement_data?.achievement || 0}　达标业绩：${achievement_data?.month_achievement || 0}`,
      },
      { name: '资产明细', own: finances },
    ],
    list: invitationBonusApi.getPoolLog,
    limit: 10,
    filters: [
      {
        kind: 'choice',
        title: '分红明细',
        options: [
          { name: '单月分红池', query: { type: PoolType.month, status: SettledStatus.settled } },
          { name: '季度分红池', query: { type: PoolType.quarter, status: SettledStatus.unsettled } },
        ],
      },
    ],
    // The mark of a cycle comes from the row's own `status`, not from the one sent with the
    // filter, so paid and unpaid cycles can stand in one list.
    row: ({ cid, status, reward_income, created_at }) => ({
      title: `周期：${cid || '--'}`,
      status: cycleStatus(status),
      lines: { 业绩奖励: reward_income || '--', 发放时间: handleTime(created_at) },
    }),
    reload: 'show',
  })
})
