import { redirectTo } from '@/platform/pages'

/** Short links come to the home page with one of these keys: an id and perhaps a sign, joined by a comma. */
const targets = [
  { key: 'qcq', route: '/customAddons3/QrCodeQueue/personal/activity/list', idKey: 'qr_code_id' },
  { key: 'gdc', route: '/customAddons3/GoodsCoding/productInfo', idKey: 'product_code_id' },
  { key: 'rpd', route: '/customAddons2/RedpackDraw/index', idKey: 'scene' },
]

/** What the home page reads of its query. */
export const shortLinkQuery = Object.fromEntries(targets.map(({ key }) => [key, '']))

export function mayBeShortLink(address: string) {
  return targets.some(({ key }) => address.includes(`${key}=`))
}

/** Answers true when the query was a short link and its page takes this one's place. */
export function handleShortLinkEntry(query: typeof shortLinkQuery) {
  for (const { key, route, idKey } of targets) {
    const [id, sign] = (query[key] ?? '').split(',').map((part) => part.trim())
    if (!id) continue
    redirectTo(route, { [idKey]: id, sign: sign || undefined })
    return true
  }
  return false
}
