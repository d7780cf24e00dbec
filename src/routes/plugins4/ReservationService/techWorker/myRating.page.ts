import { h } from 'vue'
import RatingCard from '@/modules/booking/RatingCard.vue'
import { readRating } from '@/modules/booking/ratings'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { workerApi } from '../api'
import ScoreLine from './ScoreLine.vue'

export default defineLedger({
  title: '我的评价',
  panel: (_, { score, list }) => list && h(ScoreLine, { score }),
  list: workerApi.ratings,
  row: (rating) => h(RatingCard, { class: 'white-card', comment: readRating(rating) }),
  emptyText: '暂无评价',
})
