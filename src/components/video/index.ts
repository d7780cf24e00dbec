import { openDialog } from '@/platform/dialogs'

/** Plays a film over the whole screen; settles when it has been closed. */
export async function playVideo(src: string, title?: string) {
  const { default: FilmPreview } = await import('./FilmPreview.vue')
  await openDialog(FilmPreview, { src, title })
}
