import { defineLedger } from '@/modules/ledger/defineLedger'
import type { Tone } from '@/modules/records/types'
import { ROLES } from '../store'
import { kelmontDataApi } from '../dataApi'
import { byDays, byWord } from '../listFilters'

const roles: { role: number; name: string; tone: Tone }[] = [
  { role: ROLES.CONSULTANT, name: '顾问', tone: 'own' },
  { role: ROLES.LECTURER, name: '讲师', tone: 'good' },
  { role: ROLES.CO_ORGANIZER, name: '协办人', tone: 'waiting' },
]

export default defineLedger({
  title: '团队业绩',
  tabs: roles.map(({ role, name }) => ({ name, query: { role_type: role } })),
  keepsFilters: false,
  filters: [byWord('请输入姓名'), byDays()],
  list: kelmontDataApi.getBranchTeamPerformance,
  limit: 10,
  key: ({ id }) => id,
  emptyText: '暂无成员',
  row: (member) => {
    const role = roles.find((one) => one.role === member.group)
    const figures = [
      { title: '业绩(元)', value: member.total_performance },
      { title: '订单数', value: member.order_num },
      { title: '课程数', value: member.course_num },
      { title: '提成(元)', value: member.total_commission },
    ]
    return {
      title: member.user_name,
      status: role && { text: role.name, tone: role.tone },
      figures: figures.filter(({ value }) => value !== undefined),
    }
  },
})
