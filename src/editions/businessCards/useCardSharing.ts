import { formatAddress, onPageShare } from '@/platform/pages'
import { useRootStore } from '@/store/root'
import { $share, AppShare, sharePage } from '@/utils/sharing/share'
import { businessCardApi } from './api'
import type { CardEdition } from './editions'
import type { CardRecord } from './records'

const words = '您好，这是我的名片，望惠存'

/** Where a card opens for whoever gets it. */
export function sharedAddress({ home }: CardEdition, { id, user_id }: CardRecord) {
  // Who hands on somebody else's card invites whoever opens it.
  const pid = useRootStore().userInfo?.user_id ?? user_id
  return formatAddress({ route: home, query: { card_id: id, pid } })
}

/** The ways to hand a card out; each counts as one more that was sent. */
export function useCardSharing(edition: CardEdition, card: () => CardRecord | undefined) {
  /** Sharing goes on whatever becomes of the count. */
  function countShare(id: number) {
    businessCardApi.countShare
      .reply({ card_id: id })
      .catch((failure: unknown) => console.info('share not counted', failure))
  }

  onPageShare((forMenu) => {
    const shown = card()
    if (!shown?.id) return $share.initShareUrl()
    if (!forMenu) countShare(shown.id)
    return $share.initShareUrl({
      share_title: words,
      share_pic: shown.avatar_url,
      share_url: sharedAddress(edition, shown),
    })
  })

  return {
    /** As the page's own menu does. */
    share: () => sharePage(),
    /** As a card of the mall's mini program, which has a page of its own for it. */
    async shareToChat() {
      const shown = card()
      if (!shown?.id) return
      countShare(shown.id)
      await new AppShare().init({
        type: 5,
        share_title: words,
        share_pic: shown.avatar_url,
        share_url: sharedAddress(edition, shown),
        miniProgramPath: `/plugins/business-card/index?source=7&id=${shown.id}`,
      })
    },
  }
}
