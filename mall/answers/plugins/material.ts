/*
 * Answers the calls of the material pages: the category tree, the paged list, one material's
 * detail, and saving. The categories are a constant here, while the materials are posts of kind
 * `material` in the shared `posts` book, which `materialRecord` turns into replies. The list
 * searches that book across authors; detail and editing go through `own` with the current user's
 * id.
 */
import { materialApi } from '@/routes/plugins/material/api'
import { answer, refuse } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { materialRecord, posts, type Draft } from '../../stock/people/posts'

sample('/plugins/material/index', {}, { title: '发圈素材' })
sample('/plugins/material/release/index', { name: 'image', forms: 'material' })
sample('/plugins/material/release/index', { name: 'video', forms: 'material' })

const categories = [
  { id: 1, name: '吃喝' },
  { id: 101, name: '厨房' },
  { id: 102, name: '茶饮' },
  { id: 2, name: '护肤' },
  { id: 3, name: '家居好物' },
  { id: 4, name: '早安晚安文案' },
]

/**
 * The parent is the id divided by a hundred, rounded down: 101 and 102 give 1, while 1 to 4 give
 * 0, the top level. A child of category 2 therefore needs an id from 200 to 299.
 */
const categoryAbove = (id: number) => Math.floor(id / 100)

// The page config comes only with the top level. The parent is compared strictly, so it has to
// arrive as a number: 1 gives 101 and 102, and 2 gives an empty list.
answer(materialApi.getCateList, ({ parent_id = 0 }, { guest }) => ({
  ...(!parent_id && {
    config: {
      is_category_multi_line: 0,
      is_show_download: 1,
      is_show_mall_bottom_nav: 0,
      is_audit: guest ? 1 : 0,
    },
  }),
  materil_cate_list: { list: categories.filter(({ id }) => categoryAbove(id) === parent_id) },
}))

answer(materialApi.getMaterialList, (query, visit) => {
  const { user_name, page, page_size, cate_id, second_cate_id, material_id } = query
  // The second-level category wins if it converts to a number other than 0; otherwise the
  // first-level one is used, or 0 when that is missing too.
  const found = visit
    .of(posts)
    .search({ kind: 'material', categoryId: Number(second_cate_id) || (cate_id ?? 0) })
    .filter((post) => visit.of(posts).author(post).nickname.includes(user_name))
  const isScanned = ({ id }: { id: number }) => id === material_id
  // The post named by `material_id` moves to the front and the others keep their order. This
  // happens before paging, so it lands on page one; an id that was not found changes nothing.
  const rows = [...found.filter(isScanned), ...found.filter((post) => !isScanned(post))]
  return paged(
    rows.map((post) => materialRecord(post, visit)),
    { page, limit: page_size },
  )
})

answer(materialApi.detail, ({ id }, visit) => {
  const post = visit.of(posts).own('material', id, visit.user.user_id)
  // Category 101 is sent as `cate_id` 1 with `second_cate_id` 101. Category 3 has 0 above it, so
  // it is sent as `cate_id` 3 alone.
  const first = categoryAbove(post.categoryId)
  return {
    ...materialRecord(post, visit),
    cate_id: first || post.categoryId,
    ...(first && { second_cate_id: post.categoryId }),
  }
})

answer(materialApi.saveEdit, (sent, visit) => {
  const { id, describe, cate_id, second_cate_id, goods_id, pic_url = [], video_url, thumb_url = '' } = sent
  if (!describe.trim()) refuse('请填写素材说明')
  const draft: Draft = {
    title: describe,
    text: '',
    pictures: pic_url,
    video: video_url ? { url: video_url, cover: thumb_url, width: 0, height: 0 } : undefined,
    categoryId: second_cate_id || cate_id,
    goodsId: goods_id,
  }
  const { user_id } = visit.user
  // An edit writes over the stored post, so it keeps its id. `Object.assign` copies undefined
  // values too, which is how a removed video and the old remark are cleared.
  if (id) Object.assign(visit.of(posts).own('material', id, user_id), draft, { remark: undefined })
  else visit.of(posts).publish('material', user_id, draft)
  visit.msg = '发布成功'
  return null
})
