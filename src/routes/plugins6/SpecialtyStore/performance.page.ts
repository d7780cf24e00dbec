import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf, withUnit } from '@/modules/records/recordParts'
import { specialtyStoreApi } from './api'

export default defineLedger({
  title: '市场业绩',
  info: specialtyStoreApi.info,
  head: (store) => ({ person: personOf(store, store.level_name) }),
  caption: '业绩详情',
  list: specialtyStoreApi.performance,
  limit: 10,
  row: ({ achievement, team_num }) => ({
    lines: { 总业绩: withUnit(achievement), 团队人数: withUnit(team_num, '人') },
  }),
})
