import { defineRelease, readMediaKind } from '@/modules/posts/defineRelease'
import { materials, MaterialType } from '@/modules/posts/records'
import {
  categoryField,
  categoryOptions,
  goodsField,
  lateCategories,
  mediaFields,
  type ReleaseGoods,
} from '@/modules/posts/releaseFields'
import { withQuery } from '@/utils/page/withQuery'
import { categoriesBelow, materialApi } from '../api'

/** `id` opens material of one's own to change it. */
export default withQuery({ name: 'image', id: 0 }, ({ name, id }) => {
  const kind = readMediaKind(name)
  const knownBelow = lateCategories(categoriesBelow)

  return defineRelease({
    kind,
    posts: materials,
    async load() {
      const [found, material] = await Promise.all([
        materialApi.getCateList(),
        id ? materialApi.detail({ id }) : undefined,
      ])
      return { categories: found?.materil_cate_list?.list ?? [], material }
    },
    values({ material }) {
      const { describe = '', pic_url = [], goods, cate_id = 0, second_cate_id = 0 } = material ?? {}
      const film = Array.isArray(pic_url) ? undefined : pic_url
      return {
        describe,
        img: Array.isArray(pic_url) ? pic_url.map((picture) => picture.pic_url) : [],
        video: film?.video_url ?? '',
        cover: film?.thumb_url ?? '',
        goods: (goods ?? null) as ReleaseGoods | null,
        cate_id,
        second_cate_id,
      }
    },
    fields({ describe, cate_id }, { categories }) {
      const below = categoryOptions(knownBelow(cate_id))
      return [
        {
          name: 'describe',
          kind: 'textarea',
          placeholder: '分享你的素材说明',
          required: '请填写素材说明',
          note: `${describe.length}字`,
        },
        ...mediaFields(kind),
        goodsField('./goods'),
        categoryField(categories),
        below.length > 0 && { name: 'second_cate_id', kind: 'select', label: '选择子分类', options: below },
      ]
    },
    async send({ describe, img, video, cover, goods, cate_id, second_cate_id }, { material }) {
      // Its own place holds, also while the categories below haven't come.
      const stays = cate_id === material?.cate_id && second_cate_id === material.second_cate_id
      const isBelow = stays || knownBelow(cate_id).some((category) => category.id === second_cate_id)
      const media = {
        image: { download_type: MaterialType.pictures, pic_url: img },
        video: { download_type: MaterialType.video, video_url: video, thumb_url: cover },
        text: { download_type: MaterialType.text },
      }
      await materialApi.saveEdit(
        {
          ...(id && { id }),
          describe,
          cate_id,
          second_cate_id: isBelow ? second_cate_id : 0,
          ...(goods && { goods_id: goods.id }),
          ...media[kind],
        },
        { showDone: true },
      )
    },
  })
})
