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
    refused: (message) => showRefusal(message, 'centre'),
    publish: {
      text: '发布动态',
      async press() {
        // Whatever the mall says: without a text of its own the refusal speaks of the level.
        if (await mayUse('/couple/submit', { wayOn: 'centre', text: '' })) openRelease(PostKind.wall)
      },
    },
  }),
)
