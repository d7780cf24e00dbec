import { h } from 'vue'
import BannerSlides from '@/decorate/BannerSlides.vue'
import { definePostFeed } from '@/modules/posts/definePostFeed'
import { publishAs } from '@/modules/posts/publishAs'
import { paidNotes } from '@/modules/posts/records'
import { usePostLike } from '@/modules/posts/usePostActs'
import WaterfallsFlow from '@/modules/posts/WaterfallsFlow.vue'
import { openPage } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { paidNoteActions, paidNoteApi } from './api'

/** `type` "search": what the search page has found. */
export default withQuery({ type: 'index', keyword: '' }, ({ type, keyword }) => {
  const isSearch = type === 'search'
  const like = usePostLike(paidNoteActions, paidNotes)

  return definePostFeed({
    title: isSearch ? '搜索结果' : '笔记专栏',
    info: () => paidNoteApi.index(),
    categories: ({ tabs }) => tabs,
    search: ({ config }) =>
      isSearch || config?.hidden_search
        ? {
            hint: keyword || config?.search_title || '搜索笔记',
            opens: '/pages/search/index?from=node-list',
          }
        : undefined,
    panel: ({ banners }) => (!isSearch && banners?.length ? h(BannerSlides, { slides: banners }) : undefined),
    list: ({ page, limit, category: cate_id }) => paidNoteApi.list({ page, limit, cate_id, keyword }),
    posts: paidNotes,
    rows: (list) =>
      h(WaterfallsFlow, {
        list,
        onLikeHandle: like,
        onOpen: ({ id, source }) => openPage(source ? './video/index' : './detail', { id }),
      }),
    publish: ({ config }) =>
      config?.allow_user_create ? publishAs((name) => openPage('./release/index', { name })) : undefined,
    hasMallTabs: ({ config }) => Boolean(config?.is_show_tabbar),
  })
})
