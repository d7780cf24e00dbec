import { notes, type VideoRow } from '@/modules/posts/records'
import { choose } from '@/platform/choice'
import { formatAddress, onPageShare } from '@/platform/pages'
import { hasPhoneServices } from '@/platform/phoneServices'
import { useRootStore } from '@/store/root'
import { $share, AppShare, sharePage } from '@/utils/sharing/share'
import { noteActions, noteShareApi } from '../api'

type SharedVideo = VideoRow & { front_cover?: string }

const addressOf = (route: string, { id }: SharedVideo) =>
  formatAddress({
    route,
    query: { content_id: id, share_user_id: useRootStore().userInfo?.user_id ?? '' },
  })
const webPage = (note: SharedVideo) => addressOf('/plugins/littleRedBook/video/index', note)

/** A note counts as shared as soon as somebody sets about it. Sharing goes on whatever becomes of the count. */
function countShare({ id }: SharedVideo) {
  noteActions
    .share({ id })
    .then(() => notes.change(id, ({ share_num = 0 }) => ({ share_num: share_num + 1 })))
    .catch((failure: unknown) => console.info('share not counted', failure))
}

/** As a card of the mall's mini program, which has a page of its own for it. */
async function shareToChat(note: SharedVideo) {
  countShare(note)
  noteShareApi
    .home_share({ content_id: note.id })
    .catch((failure: unknown) => console.info('share not counted', failure))
  return new AppShare().init({
    type: 5,
    share_title: note.title,
    share_pic: note.front_cover,
    share_url: webPage(note),
    miniProgramPath: addressOf('/mch/grass/grassEidt/index', note),
  })
}

/** The ways to share the note on screen. */
export function useVideoSharing(shown: () => SharedVideo | undefined) {
  onPageShare((forMenu) => {
    const note = shown()
    if (!note) return $share.initShareUrl()
    if (!forMenu) countShare(note)
    return $share.initShareUrl({
      share_title: note.title,
      share_desc: note.text,
      share_pic: note.source?.cover,
      share_url: webPage(note),
    })
  })

  return async (note: SharedVideo) => {
    const ways = [
      ...(hasPhoneServices() ? [{ text: '发给微信好友', value: () => shareToChat(note) }] : []),
      { text: '分享链接', value: () => sharePage() },
    ]
    const way = ways.length > 1 ? await choose(ways, { title: '分享' }) : ways[0]?.value
    await way?.()
  }
}
