import { openDialog } from '@/platform/dialogs'

/** Plays a video over the whole screen; settles when it has been closed. */
export async function playVideo(src: string) {
  const { default: VideoPopup } = await import('./VideoPopup.vue')
  await openDialog(VideoPopup, { src })
}
