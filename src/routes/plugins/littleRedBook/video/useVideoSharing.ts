import { choose } from '@/platform/choice'
import { formatAddress, onPageShare } from '@/platform/pages'
import { hasPhoneServices } from '@/platform/phoneServices'
import { useRootStore } from '@/store/root'
import { $share, AppShare, sharePage } from '@/utils/sharing/share'
import { noteShareApi } from '../api'
import type { NoteVideo } from '../api'
import { countShare } from '../useNoteActs'

const addressOf = (route: string, { id }: NoteVideo) =>
  formatAddress({
    route,
    query: { content_id: id, share_user_id: useRootStore().userInfo?.user_id ?? '' },
  })

const webPage = (note: NoteVideo) => addressOf('/plugins/littleRedBook/video/index', note)

/** The ways to share the note on screen, each of which counts. */
export function useVideoSharing(shown: () => NoteVideo | undefined) {
  onPageShare(() => {
    const note = shown()
    if (!note) return $share.initShareUrl()
    countShare(note.id)
    return $share.initShareUrl({
      share_title: note.title,
      share_desc: note.main_text,
      share_pic: note.source?.cover,
      share_url: webPage(note),
    })
  })

  /** As a card of the mall's mini program, which has a page of its own for it. */
  async function shareToChat(note: NoteVideo) {
    countShare(note.id)
    noteShareApi
      .home_share({ content_id: note.id })
      .catch((failure: unknown) => console.info('not counted', failure))
    return new AppShare().init({
      type: 5,
      share_title: note.title,
      share_pic: note.front_cover,
      share_url: webPage(note),
      miniProgramPath: addressOf('/mch/grass/grassEidt/index', note),
    })
  }

  return async (note: NoteVideo) => {
    const ways = [
      ...(hasPhoneServices() ? [{ text: '发给微信好友', value: () => shareToChat(note) }] : []),
      { text: '分享链接', value: () => sharePage() },
    ]
    const way = ways.length > 1 ? await choose(ways, { title: '分享' }) : ways[0]?.value
    await way?.()
  }
}
