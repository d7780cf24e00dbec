import { boughtFigures } from '@/editions/teamBonus/records'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/records/recordParts'
import { bossBonusApi } from './api'

export default defineLedger({
  title: '我的客户',
  info: bossBonusApi.inviter,
  infoFirst: true,
  head: ({ parent_data }) => ({
    person: {
      ...personOf(parent_data),
      nickname: `推荐人：${parent_data?.nickname || '平台'}`,
      id: parent_data?.id || undefined,
    },
  }),
  tabs: [
    { name: '直接客户', query: { level: 1 } },
    { name: '间接客户', query: { level: 2 } },
  ],
  list: bossBonusApi.clients,
  limit: 10,
  row: (client) => ({
    person: personOf(client, client.mobile, `身份: ${client.level_name ?? ''}`),
    figures: boughtFigures(client),
  }),
})
