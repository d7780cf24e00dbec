import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { staffCommentApi } from '../api'
import { specialPage } from '../specialPage'
import NewsCard from './NewsCard.vue'

export default specialPage(
  defineLedger({
    title: '咨询消息',
    list: staffCommentApi.list,
    limit: 10,
    key: ({ id }) => id,
    row: (comment) => h(NewsCard, { comment }),
  }),
)
