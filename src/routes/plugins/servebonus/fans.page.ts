import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/records/recordParts'
import { servebonusApi } from './api'

export default defineLedger({
  title: '所有粉丝',
  filters: [{ kind: 'search', placeholder: '搜索昵称或手机号', query: (keyword) => ({ keyword }) }],
  list: servebonusApi.fans,
  limit: 20,
  key: ({ id }) => id,
  row: (fan) => ({
    person: personOf(fan, fan.level_name, fan.mobile),
    time: fan.created_at && `加入时间：${fan.created_at}`,
  }),
})
