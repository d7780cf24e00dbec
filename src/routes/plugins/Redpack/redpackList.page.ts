import { defineComponent, h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { relaunch } from '@/platform/pages'
import { homeRoute } from '@/store/root'
import { CampaignState } from '@/utils/api/records/redpack'
import { useWayBack } from '@/utils/page/useWayBack'
import { redpackAccountApi } from './api'
import CampaignRow from './CampaignRow.vue'

const page = defineLedger({
  title: (_, { redpack_name }) => redpack_name || '红包活动',
  tabs: [
    { name: '进行中', query: { type: CampaignState.running } },
    { name: '未开始', query: { type: CampaignState.coming } },
  ],
  list: redpackAccountApi.redpackList,
  limit: 10,
  reload: 'list',
  row: (campaign) => h(CampaignRow, { campaign }),
})

export default defineComponent(() => {
  useWayBack(homeRoute, { go: relaunch })
  return () => h(page)
})
