import { defineRelease } from '@/modules/posts/defineRelease'
import type { Place } from '@/platform/map'
import { withQuery } from '@/utils/page/withQuery'
import { datingPage } from '../../datingPage'
import { readPostKind } from '../../posts/kinds'
import PlaceRow from '../../posts/PlaceRow.vue'
import { usePublishing } from '../../posts/usePublishing'

export default datingPage(
  withQuery({ type: '' }, ({ type }) => {
    const publish = usePublishing(readPostKind(type))

    return defineRelease({
      title: '发布动态',
      values: () => ({ content: '', img: [] as string[], place: null as Place | null }),
      fields: ({ img }) => [
        {
          name: 'content',
          kind: 'textarea',
          placeholder: '说说最近的新鲜事吧~',
          maxlength: 300,
          rows: 4,
          required: img.length ? undefined : '写点什么，或者选几张图片吧',
        },
        { name: 'img', kind: 'pictures', limit: 9 },
        { name: 'place', kind: 'own', component: PlaceRow },
      ],
      submitText: '发布',
      async send({ content, img, place }) {
        const where = place && {
          address: place.name || place.address,
          longitude: String(place.longitude),
          latitude: String(place.latitude),
        }
        return (await publish({ content, img, ...where })) ? undefined : false
      },
    })
  }),
)
