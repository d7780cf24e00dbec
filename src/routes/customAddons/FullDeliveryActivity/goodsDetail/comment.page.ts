import { h } from 'vue'
import CommentListPage from '@/modules/goods/CommentListPage.vue'
import { mallApi } from '@/utils/api'
import { withQuery } from '@/utils/page/withQuery'

export default withQuery({ goods_id: 0 }, ({ goods_id }) => ({
  render: () => h(CommentListPage, { load: (query) => mallApi.goods.commentsList({ goods_id, ...query }) }),
}))
