import { formatAddress } from '@/platform/pages'

interface ListedNote {
  id: number | string
  cover_pic?: string
}

/** The page of a note; a video's shows the cover until it plays. */
export function notePage({ id, cover_pic: img }: ListedNote, isVideo: boolean) {
  return isVideo
    ? formatAddress({ route: '/plugins/littleRedBook/video/index', query: { content_id: id, img } })
    : formatAddress({ route: '/plugins/littleRedBook/detail/index', query: { id } })
}
