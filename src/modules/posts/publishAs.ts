import { openDialog } from '@/platform/dialogs'
import type { PublishButton } from './definePostFeed'
import IconChoice from './IconChoice.vue'

export type MediaKind = 'video' | 'image' | 'text'

const choices: { title: string; icon: string; name: MediaKind }[] = [
  { title: '视频', icon: 'video-o', name: 'video' },
  { title: '图文', icon: 'photo-o', name: 'image' },
  { title: '文本', icon: 'notes-o', name: 'text' },
]

/** The button that asks for a video, pictures or a text and then goes on: `publishAs((name) => openPage('./release/index', { name }))`. */
export function publishAs(goOn: (kind: MediaKind) => unknown): PublishButton {
  return {
    async press() {
      const kind = await openDialog<MediaKind>(IconChoice, { choices })
      if (kind) await goOn(kind)
    },
  }
}
