import type { EntryHooks } from '@/decorate/entryHooks'
import { askModal } from '@/platform/modal'
import { openPage } from '@/platform/pages'
import { addonApi } from '@/utils/server/addonApi'
import { post } from '@/utils/server/contract'
import { reportFailure } from '@/utils/server/failure'
import { isLogin, loginModel } from '@/utils/session/session'

const entryApi = addonApi('members-card/v1', {
  claimGiven: post<{ card_give_id: string; code: string }, null>('default/receive-card', {
    showLoading: true,
  }),
})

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
    try {
      await entryApi.claimGiven({ card_give_id, code })
      openPage('/plugins2/MembersCard/daughter_card_list/daughter_card_list')
    } catch (failure) {
      reportFailure(failure)
    }
  }
  if (isLogin() === 'login') await claim()
  else loginModel({ successCallback: claim })
}

export default { homeOpened: ({ query, popups }) => popups.add(() => offerCard(query)) } satisfies EntryHooks
