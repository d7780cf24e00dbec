/*
 * Shows the wall posts of the member whose `id` the address gives, with a button to publish
 * another.
 */
import { definePostFeed } from '@/modules/posts/definePostFeed'
import { withQuery } from '@/utils/page/withQuery'
import { brenquilApi } from '../../api'
import { PostKind } from '../../community'
import { datingPage } from '../../datingPage'
import { feedOf, openRelease } from '../../posts/feedOf'

export default datingPage(
  withQuery({ id: 0 }, ({ id }) =>
    definePostFeed({
      title: '我的情侣墙',
      ...feedOf(PostKind.wall),
      // Stands after the spread, so that it wins over any list that `feedOf` might bring.
      list: ({ page, limit }) => brenquilApi.getUserWallList({ page, limit, user_id: id }),
      publish: { text: '发布动态', press: async () => openRelease(PostKind.wall) },
    }),
  ),
)
