import { defineComponent, h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { onBackPress, relaunch, usePage } from '@/platform/pages'
import { homeRoute } from '@/store/root'
import { CampaignState } from '@/utils/api/records/redpack'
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
  const { moveOnLater } = usePage()
  onBackPress(() => {
    moveOnLater(0, () => relaunch(homeRoute))
    return true
  })
  return () => h(page)
})
