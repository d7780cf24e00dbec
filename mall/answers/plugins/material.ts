import { materialApi } from '@/routes/plugins/material/api'
import { answer } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { materialRecord, posts } from '../../stock/people/posts'

sample('/plugins/material/index', {}, { title: '发圈素材' })

const categories = [
  { id: 1, name: '吃喝' },
  { id: 101, name: '厨房' },
  { id: 102, name: '茶饮' },
  { id: 2, name: '护肤' },
  { id: 3, name: '家居好物' },
  { id: 4, name: '早安晚安文案' },
]

answer(materialApi.getCateList, ({ parent_id = 0 }) => ({
  ...(!Number(parent_id) && {
    config: { is_category_multi_line: 0, is_show_download: 1, is_show_mall_bottom_nav: 0, is_audit: 1 },
  }),
  materil_cate_list: { list: categories.filter(({ id }) => Math.floor(id / 100) === Number(parent_id)) },
}))

answer(materialApi.getMaterialList, (query, visit) => {
  const { user_name, page, page_size, cate_id, second_cate_id, material_id } = query
  const found = visit
    .of(posts)
    .search({ kind: 'material', categoryId: Number(second_cate_id || cate_id || 0) })
    .filter((post) => visit.of(posts).author(post).nickname.includes(user_name))
  const isScanned = ({ id }: { id: number }) => id === Number(material_id)
  const rows = [...found.filter(isScanned), ...found.filter((post) => !isScanned(post))]
  return paged(
    rows.map((post) => materialRecord(post, visit)),
    { page, limit: page_size },
  )
})
