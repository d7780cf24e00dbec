import { defineLedger } from '@/modules/ledger/defineLedger'
import { teamMembers, teamOrders } from '@/editions/teamData/defineTeamData'
import { shareholdersApi } from './api'

export default defineLedger({
  title: '团队业绩',
  tabs: [
    { name: '成员业绩', own: teamMembers(shareholdersApi.members) },
    { name: '业绩明细', own: teamOrders(shareholdersApi.orders) },
  ],
  keepsFilters: true,
})
