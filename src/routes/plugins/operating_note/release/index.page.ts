import { defineRelease, readMediaKind } from '@/modules/posts/defineRelease'
import { paidNotes } from '@/modules/posts/records'
import { categoryField, goodsField, mediaFields, type ReleaseGoods } from '@/modules/posts/releaseFields'
import { withQuery } from '@/utils/page/withQuery'
import { scoreName } from '@/utils/values/money'
import { paidNoteApi, ViewLimit } from '../api'

const priceProblem = (price: string, isInPoints: boolean) => {
  const form = isInPoints ? /^[1-9]\d*$/ : /^(?!0*(\.0*)?$)\d+(\.\d{1,2})?$/
  return form.test(price) ? undefined : '请填写正确的价格'
}

export default withQuery({ name: 'image' }, ({ name }) => {
  const kind = readMediaKind(name)

  return defineRelease({
    kind,
    posts: paidNotes,
    load: () => paidNoteApi.index(),
    values: () => ({
      content: '',
      img: [] as string[],
      video: '',
      cover: '',
      goods: null as ReleaseGoods | null,
      cate_id: 0,
      view_limit: ViewLimit.notForSale as number,
      price: '',
    }),
    fields({ content, view_limit }, { tabs }) {
      const isInPoints = view_limit === ViewLimit.points
      return [
        {
          name: 'content',
          kind: 'textarea',
          placeholder: '写下您的经验，第一行将作为标题',
          required: '请填写内容',
          note: `${content.length}字`,
        },
        ...mediaFields(kind),
        goodsField('../choose-goods/index'),
        categoryField(tabs),
        {
          name: 'view_limit',
          kind: 'select',
          label: '阅读权限',
          options: [
            { text: '免费阅读', value: ViewLimit.notForSale },
            { text: `${scoreName()}解锁`, value: ViewLimit.points },
            { text: '付费解锁', value: ViewLimit.money },
          ],
        },
        view_limit !== ViewLimit.notForSale && {
          name: 'price',
          kind: 'number',
          label: '价格',
          unit: isInPoints ? scoreName() : '元',
          placeholder: '请填写价格',
          required: '请填写价格',
          check: (price) => priceProblem(price, isInPoints),
        },
      ]
    },
    async send({ content, img, video, cover, goods, cate_id, view_limit, price }) {
      const media = { image: { pic_url: img }, video: { video_url: video, thumb_url: cover }, text: {} }
      await paidNoteApi.save(
        {
          content,
          cate_id,
          ...(goods && { goods_id: goods.id }),
          view_limit,
          ...(view_limit !== ViewLimit.notForSale && { view_limit_content: price }),
          ...media[kind],
        },
        { showDone: true },
      )
    },
  })
})
