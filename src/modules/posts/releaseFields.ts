import { shallowReactive } from 'vue'
import VideoField from '@/components/video/VideoField.vue'
import type { FieldFor } from '@/modules/form/fieldTypes'
import { reportFailure } from '@/utils/server/failure'
import type { PostCategory } from './definePostFeed'
import PostGoodsField from './PostGoodsField.vue'
import type { MediaKind } from './publishAs'

export interface ReleaseGoods {
  id: number
  goods_name: string
}

/** What goes with the text of a post: pictures, or a video with its cover. */
export interface ReleaseMedia {
  img: string[]
  video: string
  cover: string
}

export function mediaFields(kind: MediaKind): FieldFor<ReleaseMedia>[] {
  if (kind === 'image') return [{ name: 'img', kind: 'pictures', limit: 9, required: '请上传图片' }]
  if (kind === 'text') return []
  return [
    { name: 'video', kind: 'own', label: '视频', component: VideoField, required: '请上传视频' },
    { name: 'cover', kind: 'picture', label: '视频封面' },
  ]
}

/** `picker`: the add-on's page of goods, `./goods`. */
export const goodsField = (picker: string): FieldFor<{ goods: ReleaseGoods | null }> => ({
  name: 'goods',
  kind: 'own',
  label: '关联商品',
  component: PostGoodsField,
  props: { picker },
})

/** The categories below one, once they have come: `fields` may ask for them each time. */
export function lateCategories(load: (parentId: number) => Promise<readonly PostCategory[] | undefined>) {
  const known = shallowReactive(new Map<number, readonly PostCategory[]>())
  let latest = 0
  return (parentId: number) => {
    // Those that didn't come are asked for again once their category is chosen again.
    if (parentId && parentId !== latest && !known.has(parentId))
      load(parentId).then((categories = []) => known.set(parentId, categories), reportFailure)
    latest = parentId
    return known.get(parentId) ?? []
  }
}

export const categoryOptions = (categories: readonly PostCategory[]) =>
  categories.map(({ id, name }) => ({ text: name, value: id }))

/** Where the mall has no categories, posts do without. */
export const categoryField = (
  categories: readonly PostCategory[] = [],
): FieldFor<{ cate_id: number }> | false =>
  categories.length > 0 && {
    name: 'cate_id',
    kind: 'select',
    label: '选择分类',
    options: categoryOptions(categories),
    required: '请选择分类',
  }
