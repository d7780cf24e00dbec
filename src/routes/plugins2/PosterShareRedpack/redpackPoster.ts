import { pageCode } from '@/components/poster'
import { formatAddress } from '@/platform/pages'
import { static_img_url, useMall } from '@/utils/mall/mall'
import type { Poster } from '@/utils/sharing/poster'
import { splicUrl } from '@/utils/sharing/share'
import { moneyText } from '@/utils/values/money'
import type { SharedRedpack } from './api'

export const redpackPage = (id: number) =>
  formatAddress({ route: '/plugins2/PosterShareRedpack/index', query: { id } })

/** The poster whose code leads to the red packets. */
export async function redpackPoster({
  id,
  money,
  num,
  nickname,
  avatar_url,
}: SharedRedpack): Promise<Poster> {
  const middle = { x: 150, align: 'center' as const, maxW: 260 }
  return {
    width: 300,
    height: 440,
    background: '#d8362a',
    items: [
      { url: static_img_url('addons/redpack/redpackbg.png'), x: 0, y: 0, w: 300, h: 440 },
      { url: avatar_url || useMall().default_avatar, x: 122, y: 28, w: 56, h: 56, r: 28, isExtra: true },
      { text: `${nickname} 的红包`, ...middle, y: 96, fontSize: 14, color: '#fff' },
      { text: moneyText(money), ...middle, y: 124, fontSize: 36, color: '#ffe6ad', bold: true },
      { text: `共${num}个，先到先得`, ...middle, y: 176, fontSize: 12, color: '#fff' },
      { url: await pageCode(splicUrl(redpackPage(id))), x: 80, y: 216, w: 140, h: 140, r: 12 },
      { text: '长按识别二维码，领取红包', ...middle, y: 376, fontSize: 12, color: '#fff' },
    ],
  }
}
