import { formatAddress } from '@/platform/pages'
import { static_img_url } from '@/utils/mall/mall'

/** The way to the records of one type. */
export const recordTile = (name: string, type: number, icon: string) => ({
  name,
  icon: static_img_url(`addons/Contribution/${icon}.png`),
  opens: formatAddress({ route: '/plugins1/Draw/drawLog', query: { type } }),
})
