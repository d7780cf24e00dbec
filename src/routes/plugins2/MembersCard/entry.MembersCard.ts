import type { EntryHooks, EntryVisit } from '@/decorate/entryHooks'
import { askModal } from '@/platform/modal'
import { pageInFront } from '@/platform/pages'
import { reportFailure } from '@/utils/server/failure'
import { mayHaveArrived } from '@/utils/server/transport'
import { isLogin, loginModel } from '@/utils/session/session'
import { familyCardApi } from './api'

/**
 * Somebody has sent the person a friends-and-family card: a shared link brings it to the home page, where it is offered
 * until it has been taken or declined.
 */
function offerCard({ query: { card_give_id, code }, popups }: EntryVisit) {
  if (!card_give_id || !code) return
  const gift = { card_give_id, code }

  async function offer() {
    const home = pageInFront()
    const isWanted = await askModal({
      title: '送你一张亲友卡',
      content: '领取后付款可享专属折扣',
      confirmText: '立即领取',
    })
    // Who has only gone on to another page hasn't declined it.
    if (!isWanted) return home.hasLeft() ? popups.add(offer) : undefined
    if (isLogin() === 'login') await claim()
    else loginModel({ successCallback: claim })
  }
  async function claim() {
    const page = pageInFront()
    try {
      await familyCardApi.claim(gift)
    } catch (failure) {
      reportFailure(failure)
      // The mall gives a card once: without a reply the list tells whether it is there.
      if (!mayHaveArrived(failure)) return popups.add(offer)
    }
    page.open('/plugins2/MembersCard/daughter_card_list/daughter_card_list')
  }
  popups.add(offer)
}

export default { homeOpened: offerCard } satisfies EntryHooks
