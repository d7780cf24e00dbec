import { definePostFeed } from '@/modules/posts/definePostFeed'
import { mayUse } from '../../access'
import { brenquilApi } from '../../api'
import { PostKind } from '../../community'
import { datingTab } from '../../datingPage'
import { feedOf, openRelease } from '../../posts/feedOf'

export default datingTab(
  definePostFeed({
    title: '动态广场',
    ...feedOf(PostKind.square),
    list: ({ page, limit }) => brenquilApi.getCoupleList({ page, limit }),
    publish: {
      text: '发布动态',
      async press() {
        if (await mayUse('/dynamic/submit')) openRelease(PostKind.square)
      },
    },
  }),
)
