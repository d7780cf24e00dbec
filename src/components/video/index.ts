import { loadDialog } from '@/platform/dialogs'

/** Plays a film over the whole screen; settles when it has been closed. */
export async function playVideo(src: string, title?: string) {
  await loadDialog(() => import('./FilmPreview.vue'), { src, title })
}

/** What a feed plays; without `src` the cover alone shows, as of a video that has to be bought. */
export interface Film {
  src?: string
  cover?: string
  fit?: 'contain' | 'fill'
}

/** An upright video fills the screen, any other shows whole. */
export const filmFit = (width = 0, height = 0): Film['fit'] =>
  width > 0 && height > 0 && width / height < 1 ? 'fill' : 'contain'
