import { defineComponent, h } from 'vue'
import { businessCardApi } from '@/editions/businessCards/api'
import { withBusinessCardTabs } from '@/editions/businessCards/editions'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { useWayBack } from '@/utils/page/useWayBack'
import teamItem from './teamItem.vue'

const visitors = withBusinessCardTabs(
  defineLedger({
    title: '最近访客',
    list: businessCardApi.getRecentVisitors,
    limit: 10,
    silent: true,
    key: ({ user_id }) => user_id,
    filters: [
      {
        kind: 'search',
        placeholder: '搜索昵称、手机号',
        query: (keyword) => (keyword ? { keyword } : {}),
      },
    ],
    row: (visitor) => h(teamItem, { visitor }),
    emptyText: '暂无访客',
  }),
)

export default defineComponent(() => {
  useWayBack('/pages/user/index', { ifAlone: true })
  return () => h(visitors)
})
