import { h } from 'vue'
import { definePostFeed } from '@/modules/posts/definePostFeed'
import { publishAs } from '@/modules/posts/publishAs'
import { notes } from '@/modules/posts/records'
import { usePostLike } from '@/modules/posts/usePostActs'
import WaterfallsFlow from '@/modules/posts/WaterfallsFlow.vue'
import { openPage } from '@/platform/pages'
import { notePage } from '@/utils/page/notePage'
import { withQuery } from '@/utils/page/withQuery'
import { noteActions, noteApi } from './api'

export default withQuery({}, () => {
  const like = usePostLike(noteActions, notes)

  return definePostFeed({
    title: ({ title }) => title || '种草笔记',
    info: async () => (await noteApi.index()) ?? {},
    categories: ({ tabs }) => tabs,
    search: '搜索笔记',
    ownPage: '/plugins/public/pers-home-page/index?type=grass',
    list: ({ page, limit, category, keyword }) => noteApi.list({ page, limit, cate_id: category, keyword }),
    posts: notes,
    rows: (list) =>
      h(WaterfallsFlow, {
        list,
        onLikeHandle: like,
        onOpen: (note) => openPage(notePage(note, Boolean(note.source))),
      }),
    publish: publishAs((name) => openPage('./release/index', { name, forms: 'grass' })),
    hasMallTabs: ({ baseConfig }) => Boolean(baseConfig?.is_show_tabbar),
  })
})
