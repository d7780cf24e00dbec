import { formatAddress } from '@/platform/pages'
import { $share } from '@/utils/sharing/share'
import { cardCover } from './offers'

/**
 * Whoever opens it can take the sub card. `id`: the giver's held card, from which sub card `subId` is taken; with `subId`
 * 0 that card itself.
 */
export const subCardGift = (query: { id: number; subId: number }, share_title = '送你一张子卡') =>
  $share.initShareUrl({
    share_title,
    share_pic: cardCover(),
    share_url: formatAddress({ route: '/customAddons2/CardRights/PersonalCard/receiveCard', query }),
  })
