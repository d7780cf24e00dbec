import type { StoreInfo } from '@/utils/api/records/store'
import type { Poster } from '@/utils/sharing/poster'

/** A store by name and address, with the code that opens its cashier. */
export function dealPoster(
  { store_name, address, logo_img }: Pick<StoreInfo, 'store_name' | 'address' | 'logo_img'>,
  code: string,
): Poster {
  const centred = { x: 150, align: 'center', maxW: 260 } as const
  return {
    width: 300,
    height: 420,
    items: [
      { url: logo_img, x: 122, y: 28, w: 56, h: 56, r: 12, isExtra: true },
      { text: store_name, y: 96, fontSize: 17, bold: true, ...centred },
      { text: address, y: 124, fontSize: 11, color: '#8a9099', ...centred },
      { url: code, x: 60, y: 156, w: 180, h: 180 },
      { text: '扫一扫，向门店付款', y: 356, fontSize: 14, ...centred },
    ],
  }
}
