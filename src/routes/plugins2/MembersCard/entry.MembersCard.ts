import type { EntryHooks } from '@/decorate/entryHooks'
import { askModal } from '@/platform/modal'
import { pageInFront } from '@/platform/pages'
import { reportFailure } from '@/utils/server/failure'
import { isLogin, loginModel } from '@/utils/session/session'
import { familyCardApi } from './api'

/** Somebody has sent the person a friends-and-family card: a shared link brings it to the home page. */
async function offerCard({ card_give_id, code }: Record<string, string>) {
  if (!card_give_id || !code) return
  const isWanted = await askModal({
    title: '送你一张亲友卡',
    content: '领取后付款可享专属折扣',
    confirmText: '立即领取',
  })
  if (!isWanted) return
  const claim = async () => {
    const page = pageInFront()
    try {
      await familyCardApi.claim({ card_give_id, code })
      page.open('/plugins2/MembersCard/daughter_card_list/daughter_card_list')
    } catch (failure) {
      reportFailure(failure)
    }
  }
  if (isLogin() === 'login') await claim()
  else loginModel({ successCallback: claim })
}

export default { homeOpened: ({ query, popups }) => popups.add(() => offerCard(query)) } satisfies EntryHooks
