import { openDialog } from '@/platform/dialogs'
import type { PublishButton } from './definePostFeed'
import PublishKinds from './PublishKinds.vue'

export type MediaKind = 'video' | 'image' | 'text'

/** The button that asks for a video, pictures or a text and then goes on: `publishAs((name) => openPage('./release/index', { name }))`. */
export function publishAs(goOn: (kind: MediaKind) => unknown): PublishButton {
  return {
    async press() {
      const kind = await openDialog<MediaKind>(PublishKinds)
      if (kind) await goOn(kind)
    },
  }
}
