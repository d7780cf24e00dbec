import { defineApplication, type Application } from '@/modules/application/defineApplication'
import type { Fields } from '@/modules/form/useForm'
import type { MediaKind } from './publishAs'

const titles: Record<MediaKind, string> = { image: '发布图文', video: '发布视频', text: '发布文本' }

/** What an address names; pictures when it names nothing known. */
export const readMediaKind = (name: string): MediaKind =>
  name === 'video' || name === 'text' ? name : 'image'

type Release<Values, Data> = Pick<
  Application<Values, Data>,
  'load' | 'panel' | 'values' | 'agreement' | 'submitText' | 'send'
> & {
  fields(values: Values, data: Data): Fields<Values>
  /** The lists that begin anew once it is published: `notes`. */
  posts?: { restart(): void }
} & ({ kind: MediaKind; title?: undefined } | { title: string; kind?: undefined })

/**
 * The page on which somebody publishes a post, or changes one. `mediaFields` and `goodsField` are its usual fields
 * beside the text.
 */
export function defineRelease<Values extends object, Data extends object>({
  kind,
  title,
  posts,
  ...release
}: Release<Values, Data>) {
  return defineApplication<Values, Data>({
    submitText: '确认发布',
    ...release,
    title: kind ? titles[kind] : title,
    async send(values, data, changes) {
      const next = await release.send(values, data, changes)
      posts?.restart()
      return next
    },
  })
}
