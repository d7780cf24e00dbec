import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { ReviewState, uploadScreenshotApi } from './api'
import ApplicationCard from './ApplicationCard.vue'
import { stateTexts } from './reviewStates'
import ScreenshotButtons from './ScreenshotButtons.vue'

const { waiting, approved, refused, revoked } = ReviewState

export default defineLedger({
  title: '查看申请',
  panel: () => h('div', [h(ScreenshotButtons)]),
  tabs: [
    { name: '全部' },
    ...[waiting, approved, refused, revoked].map((is_pass) => ({
      name: stateTexts[is_pass],
      query: { is_pass },
    })),
  ],
  reload: 'list',
  list: uploadScreenshotApi.applications,
  key: ({ id }) => id,
  row: (application) => h(ApplicationCard, { application }),
})
