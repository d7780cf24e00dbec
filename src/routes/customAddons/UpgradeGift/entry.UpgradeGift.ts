import type { EntryHooks } from '@/decorate/entryHooks'
import { loadDialog } from '@/platform/dialogs'
import { openPage, pageInFront } from '@/platform/pages'
import { upgradeGiftApi } from './api'

async function offerGift() {
  const page = pageInFront()
  const { gift_info: gift } = await upgradeGiftApi.unclaimed()
  if (!gift?.is_have || page.isLeaving()) return
  const isClaimed = await loadDialog<boolean>(() => import('./GiftPopup.vue'), { gift })
  if (isClaimed) openPage('/plugins/pages/goods/detail', { proId: gift.goods_id, level: gift.level })
}

export default { homeOpened: ({ popups }) => popups.add(offerGift) } satisfies EntryHooks
