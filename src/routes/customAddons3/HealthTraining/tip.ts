import { openDialog } from '@/platform/dialogs'
import type { StoredEntry } from '@/platform/storage'
import type { GuidanceVideo } from './api'
import TipPopup from './TipPopup.vue'

export interface Tip {
  title: string
  /** Text or HTML; its line breaks show. */
  content?: string
  video?: GuidanceVideo
  /** Without one the popup has no button. */
  buttonText?: string
  /** Offers never to show the tip again, and keeps that here. */
  hidden?: StoredEntry<boolean>
}

/** A notice, an explanation or a video; answers whether its button was tapped. */
export async function showTip(tip: Tip) {
  return (await openDialog<boolean>(TipPopup, { ...tip })) ?? false
}
