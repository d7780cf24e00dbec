import { definePostFeed } from '@/modules/posts/definePostFeed'
import { withQuery } from '@/utils/page/withQuery'
import { brenquilApi } from '../../api'
import { PostKind } from '../../community'
import { datingPage } from '../../datingPage'
import { feedOf } from '../../posts/feedOf'

/** Whose posts they are, by the sex that the opener names; -1 is the member's own list. */
const owners: Record<string, string | undefined> = { '-1': '我', 1: '他', 2: '她' }

export default datingPage(
  withQuery({ id: 0, sex: '-1' }, ({ id, sex }) =>
    definePostFeed({
      title: `${owners[sex] ?? '-'}的动态`,
      ...feedOf(PostKind.square),
      list: ({ page, limit }) => brenquilApi.getUserCoupleList({ page, limit, user_id: id }),
    }),
  ),
)
