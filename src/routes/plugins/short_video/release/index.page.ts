/*
 * Lets a person publish a short video with a description, a cover and, optionally, one goods
 * picked on another page. The form starts from `values`, is laid out by `fields` and ends in
 * `send`, while what `load` fetches supplies the text of the agreement.
 */
import { defineRelease } from '@/modules/posts/defineRelease'
import { shortVideos } from '@/modules/posts/records'
import { goodsField, mediaFields, type ReleaseGoods } from '@/modules/posts/releaseFields'
import { shortVideoApi } from '../api'

export default defineRelease({
  kind: 'video',
  posts: shortVideos,
  load: () => shortVideoApi.rules(),
  values: () => ({
    title: '',
    img: [] as string[],
    video: '',
    cover: '',
    goods: null as ReleaseGoods | null,
  }),
  fields: ({ title }) => [
    {
      name: 'title',
      kind: 'textarea',
      placeholder: '说说这个视频',
      required: '请填写视频说明',
      note: `${title.length}字`,
    },
    ...mediaFields('video'),
    goodsField('../choose-goods/index?type=short_video'),
  ],
  agreement: {
    title: '短视频发布规范',
    required: '请先阅读并同意《短视频发布规范》',
    text: ({ content }) => content,
  },
  // Spreading null adds no key, so a video without goods is saved without any `goods_id`.
  async send({ title, video, cover, goods }) {
    await shortVideoApi.save(
      {
        title,
        video_url: video,
        thumb_url: cover,
        ...(goods && { goods_id: goods.id }),
      },
      { showDone: true },
    )
  },
})
