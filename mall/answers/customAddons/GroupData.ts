/*
 * Serves the group data page from the shared team figures. Friends, members and orders use the
 * shared functions directly as handlers; the summary is spread first, so the display settings
 * written after it win over fields of the same name.
 */
import { groupDataApi } from '@/routes/customAddons/GroupData/api'
import { answer } from '../../engine'
import { sample } from '../../engine/samples'
import { teamFriendList, teamMemberList, teamOrderList, teamSummary } from '../../stock/people/teamFigures'

sample('/customAddons/GroupData/index', {}, { title: '群组数据', as: 'promoter' })

answer(groupDataApi.summary, (_, visit) => {
  const { total_data, ...summary } = teamSummary(visit)
  return {
    ...summary,
    total_data: { ...total_data, is_show_team_pay_selling_price_color: 1 },
    reduce_color: '#e5484d',
    custom_system: { my_fans: '' },
    is_show_first: 1,
    is_hide_mobile: 0,
  }
})
answer(groupDataApi.friends, teamFriendList)
answer(groupDataApi.members, teamMemberList)
answer(groupDataApi.orders, teamOrderList)
