import { formatAddress } from '@/platform/pages'

interface ListedNote {
  id: number | string
  cover_pic?: string
  source?: { cover?: string }
}

/** The page of a note; a video's shows the cover until it plays. */
export function notePage({ id, cover_pic, source }: ListedNote, isVideo: boolean) {
  const img = cover_pic || source?.cover
  return isVideo
    ? formatAddress({ route: '/plugins/littleRedBook/video/index', query: { content_id: id, img } })
    : formatAddress({ route: '/plugins/littleRedBook/detail/index', query: { id } })
}
