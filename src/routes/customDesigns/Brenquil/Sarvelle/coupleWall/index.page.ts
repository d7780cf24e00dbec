import { definePostFeed } from '@/modules/posts/definePostFeed'
import { mayUse, showRefusal } from '../../access'
import { brenquilApi } from '../../api'
import { PostKind } from '../../community'
import { datingPage } from '../../datingPage'
import { feedOf, openRelease } from '../../posts/feedOf'

export default datingPage(
  definePostFeed({
    title: '情侣墙',
    ...feedOf(PostKind.wall),
    list: ({ page, limit }) => brenquilApi.getWallList({ page, limit }),
    refused: (message) => showRefusal(message, 'missing'),
    publish: {
      text: '发布动态',
      async press() {
        if (await mayUse('/couple/submit', 'missing')) openRelease(PostKind.wall)
      },
    },
  }),
)
