import { defineRelease, readMediaKind } from '@/modules/posts/defineRelease'
import { notes } from '@/modules/posts/records'
import { categoryField, goodsField, mediaFields, type ReleaseGoods } from '@/modules/posts/releaseFields'
import { withQuery } from '@/utils/page/withQuery'
import { noteApi } from '../api'

/** `id` opens a note of one's own to change it. */
export default withQuery({ name: 'image', id: 0 }, ({ name, id }) => {
  const kind = readMediaKind(name)

  return defineRelease({
    kind,
    posts: notes,
    async load() {
      const [feed, note] = await Promise.all([noteApi.index(), id ? noteApi.edit({ id }) : undefined])
      return { tabs: feed?.tabs, note }
    },
    values({ note }) {
      const { title = '', main_text = '', cate_id = 0, pic_url = [], goods_info } = note ?? {}
      return {
        title,
        main_text,
        cate_id,
        img: pic_url,
        video: note?.video_url ?? '',
        cover: note?.thumb_url ?? '',
        goods: (goods_info ?? null) as ReleaseGoods | null,
      }
    },
    fields: ({ main_text }, { tabs }) => [
      { name: 'title', kind: 'text', placeholder: '添加标题', maxlength: 50, required: '请填写标题' },
      {
        name: 'main_text',
        kind: 'textarea',
        placeholder: '分享您的使用心得',
        required: '请填写正文',
        note: `${main_text.length}字`,
      },
      ...mediaFields(kind),
      goodsField('../choose-goods/index'),
      categoryField(tabs),
    ],
    async send({ title, main_text, cate_id, img, video, cover, goods }) {
      const media = { image: { pic_url: img }, video: { video_url: video, thumb_url: cover }, text: {} }
      await noteApi.save(
        {
          ...(id && { id }),
          title,
          main_text,
          cate_id,
          ...(goods && { goods_id: goods.id }),
          ...media[kind],
        },
        { showDone: true },
      )
    },
  })
})
