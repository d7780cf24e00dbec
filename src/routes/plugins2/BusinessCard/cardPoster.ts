import type { CardRecord } from '@/editions/businessCards/records'
import type { Poster, PosterPicture } from '@/utils/sharing/poster'

const grey = '#8a9099'

/** How far the words move up where there is no cover above them, and no photo beside the name. */
function gapAbove({ share_pic, avatar_url }: CardRecord) {
  if (share_pic) return 0
  return avatar_url ? 116 : 156
}

/** A card to print or to send, with the code that opens it. */
export function cardPoster(card: CardRecord, code: string): Poster {
  const { share_pic, avatar_url, nickname = '', position_name = '', company = '', sign = '' } = card
  const picture = (url: string | undefined, at: Omit<PosterPicture, 'url'>) => (url ? [{ url, ...at }] : [])
  const nameX = avatar_url ? 100 : 20
  const gap = gapAbove(card)
  const items = [
    ...picture(share_pic, { x: 0, y: 0, w: 300, h: 170 }),
    ...picture(avatar_url, { x: 20, y: 136, w: 68, h: 68, r: 34, isExtra: true }),
    { text: nickname, x: nameX, y: 180, fontSize: 20, bold: true, maxW: 280 - nameX },
    { text: position_name, x: 20, y: 216, fontSize: 13, color: grey, maxW: 260 },
    { text: company, x: 20, y: 238, fontSize: 13, maxW: 260 },
    { text: sign, x: 20, y: 266, fontSize: 12, color: grey, maxW: 260, maxLines: 3 },
    { text: card.mobile ?? '', x: 20, y: 352, fontSize: 15, bold: true, maxW: 150 },
    { text: '长按识别，收下名片', x: 20, y: 378, fontSize: 11, color: grey, maxW: 150 },
    { url: code, x: 184, y: 320, w: 96, h: 96 },
  ]
  return { width: 300, height: 440 - gap, items: items.map((item) => ({ ...item, y: item.y - gap })) }
}
