import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { courseApi } from '../api'
import BoughtCourseCard from './BoughtCourseCard.vue'

export default defineLedger({
  title: '我的课程',
  list: courseApi.boughtCourses,
  key: ({ id }) => id,
  row: (bought) => h(BoughtCourseCard, { bought }),
  emptyText: '暂无课程',
})
