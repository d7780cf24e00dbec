import { openDialog } from '@/platform/dialogs'
import { openPage } from '@/platform/pages'
import { getToken } from '@/utils/session/session'
import { isInstallAddons } from '@/utils/mall/addons'
import { pageJump, type DiyLink } from '@/utils/page/links'
import { dailyLimit } from '../dailyLimit'
import { findBlock } from '../page'
import type { PagePopup, PagePopups } from '../pagePopups'
import type { DiyBlock } from '../types'
import { popupApi, type WonBargain } from './api'
import diyAlert from './diyAlert.vue'
import diyBargainPopup from './diyBargainPopup.vue'
import diyInvitationPopup from './diyInvitationPopup.vue'

type UntilSeen = Parameters<PagePopup>[0]

interface Advert {
  /** 2: it opens although its block is switched off, as it does where the mall has said nothing. */
  showType?: number
  advertisingMap?: string
  linkItem?: DiyLink
}

/** The page's advert, once a day. */
async function showAdvert({ isShow, data }: DiyBlock<Advert>) {
  const { showType = 2, advertisingMap, linkItem } = data
  if (!isShow && showType !== 2) return
  const limit = dailyLimit(`advert ${advertisingMap}`, 1)
  if (!limit.allows()) return
  limit.use()
  const isFollowed = await openDialog<boolean>(diyAlert, { picture: advertisingMap })
  if (isFollowed && linkItem) pageJump(linkItem)
}

/** Bargains that have succeeded and wait to be bought. */
async function showWonBargains(
  { data }: DiyBlock<{ value?: boolean; count?: number }>,
  untilSeen: UntilSeen,
) {
  const { value, count } = data
  if (value !== true || !getToken()) return
  const bargains = await popupApi.wonBargains({ show_times: count }, { showLoading: true })
  if (!bargains?.length) return
  await untilSeen()
  const chosen = await openDialog<WonBargain>(diyBargainPopup, { bargains })
  if (!chosen) return
  openPage('/plugins/bargain/bargain', { bargain_order_id: chosen.id, active_id: chosen.bargain_active_id })
}

/** A red packet or a quota that waits to be claimed. */
async function showInvitationBonus(
  { data }: DiyBlock<{ value?: boolean; bgUrl?: string; bgBtn?: string }>,
  untilSeen: UntilSeen,
) {
  const { value, ...look } = data
  if (value !== true || !getToken() || !isInstallAddons('InvitationBonus')) return
  const { is_popup_quota, is_popup_redpack } =
    (await popupApi.invitationBonus({}, { showLoading: true })) ?? {}
  if (is_popup_quota !== 1 && is_popup_redpack !== 1) return
  await untilSeen()
  const isClaimed = await openDialog<boolean>(diyInvitationPopup, look)
  if (isClaimed)
    openPage('/customAddons4/RedEnvelopeActivity/detail', { is_popup_quota, is_popup_redpack, type: 2 })
}

/** In the order of their turns. */
const popupBlocks: Record<string, (block: DiyBlock<object>, untilSeen: UntilSeen) => Promise<unknown>> = {
  'popup-advertisement': showAdvert,
  'bargain-popup': showWonBargains,
  'invitation-bonus': showInvitationBonus,
}

/** Lets the blocks that open over the page, instead of standing in it, wait for their turns. */
export function addPopups(blocks: readonly DiyBlock[], popups: PagePopups) {
  for (const [type, open] of Object.entries(popupBlocks)) {
    const block = findBlock(blocks, type)
    if (block) popups.add((untilSeen) => open(block, untilSeen))
  }
}
