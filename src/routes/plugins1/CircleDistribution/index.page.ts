/*
 * Shows a member's circle distribution income, with settled and unsettled commissions under
 * separate tabs.
 */
import { accountTiles, commissionLines } from '@/modules/distribution/commission'
import { forMembers } from '@/modules/distribution/membership'
import { defineIncomeCentre } from '@/modules/ledger/defineIncomeCentre'
import { CommissionList } from '@/utils/api/records/promotion'
import { circleDistributionApi } from './api'

export default defineIncomeCentre({
  // The mall's own title wins; a missing or empty one falls back to the default.
  title: ({ custom_system }) => custom_system?.title || '圈层分销',
  info: circleDistributionApi.info,
  ...forMembers('CircleDistribution'),
  tiles: accountTiles,
  tabs: [
    { name: '已结算', query: { list_type: CommissionList.settled } },
    { name: '未结算', query: { list_type: CommissionList.unsettled } },
  ],
  list: circleDistributionApi.logs,
  limit: 10,
  // The message is split off before the shared lines are built. An empty one adds no line;
  // otherwise the line links to the goods to buy again.
  row: ({ repurchase_msg, ...commission }) => ({
    lines: {
      ...commissionLines(commission),
      ...(repurchase_msg && {
        复购说明: { text: `${repurchase_msg} 点击`, opens: '/plugins1/CircleDistribution/goods/list' },
      }),
    },
  }),
})
