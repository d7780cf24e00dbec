import { defineLedger } from '@/modules/ledger/defineLedger'
import { oneself, personOf } from '@/modules/records/recordParts'
import { handleTime } from '@/utils/values/dates'
import { declarationMemberApi } from './api'

export default defineLedger({
  title: '服务概况',
  info: declarationMemberApi.info,
  head: ({ level_name, service_count, bind_count }) => ({
    person: oneself(level_name),
    figures: [
      { title: '服务用户数', value: service_count },
      { title: '绑定用户数', value: bind_count },
    ],
  }),
  tabs: [
    { name: '全部', query: { status: 'all' } },
    { name: '已绑定', query: { status: 1 } },
    { name: '已解绑', query: { status: 2 } },
  ],
  list: declarationMemberApi.served,
  row: ({ user, is_bind, service_count, last_service_at }) => ({
    person: personOf(user),
    status: is_bind === 1 ? { text: '已绑定', tone: 'good' } : { text: '已解绑', tone: 'over' },
    lines: {
      服务次数: service_count,
      手机号: { text: user?.mobile, copy: true },
      最近服务时间: handleTime(last_service_at),
    },
  }),
})
