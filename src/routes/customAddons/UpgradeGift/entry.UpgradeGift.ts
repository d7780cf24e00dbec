import type { EntryHooks } from '@/decorate/entryHooks'
import { openDialog } from '@/platform/dialogs'
import { openPage } from '@/platform/pages'
import { upgradeGiftApi } from './api'

async function offerGift() {
  const { gift_info: gift } = await upgradeGiftApi.unclaimed()
  if (!gift?.is_have) return
  const { default: GiftPopup } = await import('./GiftPopup.vue')
  const isClaimed = await openDialog<boolean>(GiftPopup, { gift })
  if (isClaimed) openPage('/plugins/pages/goods/detail', { proId: gift.goods_id, level: gift.level })
}

export default { homeOpened: ({ popups }) => popups.add(offerGift) } satisfies EntryHooks
