import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { trainingApi } from './api'
import ExerciseCard from './ExerciseCard.vue'
import { withTabBar } from './withTabBar'

export default withTabBar(
  defineLedger({
    title: '日常锻炼',
    list: trainingApi.videos,
    filters: [{ kind: 'search', placeholder: '请输入视频标题', query: (title) => ({ title }) }],
    key: ({ id }) => id,
    row: (video) => h(ExerciseCard, { video }),
  }),
)
