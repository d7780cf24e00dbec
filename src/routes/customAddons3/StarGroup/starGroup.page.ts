/*
 * Shows a member's award figures over one tab for each group state. Every tab asks the same call
 * with its own `status`, and all share the head.
 */
import { h } from 'vue'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { oneself } from '@/modules/records/recordParts'
import { starGroupApi } from './api'
import { groupStates } from './groupStates'
import GroupRow from './GroupRow.vue'
import { withTabBar } from './withTabBar'

export default withTabBar(
  defineLedger({
    title: '星级拼团',
    info: starGroupApi.userData,
    // The defaults let the head stand with zeros for figures that the data lacks.
    head: ({ total_award = 0, sub_award = 0, site_award = 0, wait_num = 0, success_num = 0 }) => ({
      person: oneself(),
      figures: [
        { title: '累计奖励', value: total_award },
        { title: '扣除奖励', value: sub_award },
        { title: '到账奖励', value: site_award },
        { title: '待成团数量', value: wait_num },
        { title: '已成团数量', value: success_num },
      ],
      buttons: [{ name: '奖励明细', opens: './rewardDetails' }],
    }),
    tabs: groupStates.map(({ name, status }) => ({
      name,
      own: ledgerList({
        list: starGroupApi.groups,
        query: { status },
        // An item doesn't say which state it is in, so the row gets the status of its tab.
        row: (item) => h(GroupRow, { item, status }),
      }),
    })),
  }),
)
