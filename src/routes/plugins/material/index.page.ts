import { h } from 'vue'
import { definePostFeed } from '@/modules/posts/definePostFeed'
import materialCard from '@/modules/posts/materialCard.vue'
import PostGoodsCard from '@/modules/posts/PostGoodsCard.vue'
import { publishAs } from '@/modules/posts/publishAs'
import { materials } from '@/modules/posts/records'
import { openPage } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { getScene } from '@/utils/session/entry'
import { categoriesBelow, materialApi } from './api'

const personalPage = '/plugins/public/pers-home-page/index'

export default withQuery({}, () => {
  /** The material of a scanned poster, until it has been shown. */
  let scanned = 0
  const entered = getScene().then((scene) => {
    if (scene !== 'no') scanned = scene.item_id
  })

  return definePostFeed({
    title: ({ config }) => config?.custom_column_name || '发圈素材',
    async info() {
      await entered
      return (await materialApi.getCateList()) ?? {}
    },
    categories: ({ materil_cate_list }) => materil_cate_list?.list,
    subcategories: categoriesBelow,
    spreads: ({ config }) => Boolean(config?.is_category_multi_line),
    search: '搜索发布人昵称',
    ownPage: `${personalPage}?type=material`,
    async list({ page, limit, category, subcategory = '', keyword }) {
      const found = await materialApi.getMaterialList({
        user_name: keyword,
        page,
        page_size: limit,
        // A search goes through all categories of the first level.
        ...(!keyword && { cate_id: category }),
        ...(scanned ? { material_id: scanned } : { second_cate_id: subcategory }),
      })
      scanned = 0
      return found
    },
    posts: materials,
    row: (item, { config }) =>
      h(
        materialCard,
        {
          item,
          canDownload:
            Boolean(config?.is_show_download) &&
            (!config?.download_type || config.download_type === item.download_type),
          onTouser: (userId) => openPage(personalPage, { type: 'material', userId }),
        },
        { shops: () => item.goods && h(PostGoodsCard, { goods: item.goods, marketing: 'material' }) },
      ),
    publish: ({ config }) =>
      config?.is_audit === 1 && publishAs((name) => openPage('./release/index', { name, forms: 'material' })),
    hasMallTabs: ({ config }) => Boolean(config?.is_show_mall_bottom_nav),
  })
})
