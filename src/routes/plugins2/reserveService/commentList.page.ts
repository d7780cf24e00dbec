import { h } from 'vue'
import RatingCard from '@/modules/booking/RatingCard.vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { CommentFilter } from '@/utils/api/records/goods'
import { withQuery } from '@/utils/page/withQuery'
import { bookingQuery } from './api'
import { ratingsOf, ScoreType } from './ratingsOf'

export default withQuery({ ...bookingQuery, scoreType: 0 }, (rated) => {
  const ofService = rated.scoreType === ScoreType.service
  return defineLedger({
    title: (_, { row_count }) => `${ofService ? '商品评价' : '技师评价'}${row_count ? `(${row_count})` : ''}`,
    tabs: [
      { name: '全部', query: { type: CommentFilter.all } },
      { name: '好评', query: { type: CommentFilter.good } },
      { name: '中评', query: { type: CommentFilter.middling } },
      { name: '差评', query: { type: CommentFilter.bad } },
    ],
    list: (page: Parameters<typeof ratingsOf>[1]) => ratingsOf(rated, page),
    limit: 10,
    row: (comment) => h(RatingCard, { class: 'white-card', comment, showTech: ofService }),
    emptyText: '暂无评价',
  })
})
