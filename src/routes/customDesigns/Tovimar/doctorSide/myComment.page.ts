import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { staffCommentApi } from '../api'
import { specialPage } from '../specialPage'
import CommentCard from './CommentCard.vue'

export default specialPage(
  defineLedger({
    title: '患者评价',
    list: staffCommentApi.list,
    limit: 10,
    key: ({ id }) => id,
    row: (comment) => h(CommentCard, { comment }),
  }),
)
