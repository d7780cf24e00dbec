import { handleTime } from '@/utils/values/dates'
import { mobile } from '@/utils/values/filters'
import type { OrderGoodsRecord, OrderRecord } from '@/utils/api/records/order'
import { useMall } from '@/utils/mall/mall'
import type { Poster } from '@/utils/sharing/poster'
import { exactMultiply } from '@/utils/values/exact'
import { exactToFixed } from '@/utils/values/money'

const longestName = 15

/** "陈*", "欧阳**": the first character and at most three more in its place. */
function hiddenName(name = '') {
  return name.slice(0, 1) + '*'.repeat(Math.min(3, Math.max(0, name.length - 1)))
}

/** The picture with which somebody shows what they have bought. */
export function boughtPoster(line: OrderGoodsRecord, order: OrderRecord, code: string): Poster {
  const { poster_background, poster_notch, price_bg_color, price_font_color, border_color } =
    order.sun_single ?? {}
  const name = line.goods_name.length > longestName ? `${line.goods_name.slice(0, 13)}...` : line.goods_name
  const total = exactToFixed(exactMultiply(line.price, line.num))
  return {
    width: 320,
    height: 500,
    borderColor: border_color,
    items: [
      ...(poster_background ? [{ url: poster_background, x: 0, y: 0, w: 320, h: 500 }] : []),
      { url: line.pic_url, x: 20, y: 20, w: 280, h: 280, r: 12 },
      ...(poster_notch ? [{ url: poster_notch, x: 0, y: 300, w: 320, h: 12, isExtra: true }] : []),
      { text: name, x: 20, y: 314, fontSize: 16, bold: true, maxW: 280 },
      {
        text: `活动价: ¥${line.price}`,
        x: 20,
        y: 342,
        fontSize: 18,
        bold: true,
        color: price_font_color || useMall().textColors,
        backgroundColor: price_bg_color,
      },
      ...(line.original_price
        ? [
            {
              text: `¥${line.original_price}`,
              x: 170,
              y: 346,
              fontSize: 13,
              color: '#8a9099',
              crossedOut: true,
            },
          ]
        : []),
      {
        text: `${hiddenName(order.receiver_name)} ${mobile(order.mobile)}`,
        x: 20,
        y: 384,
        fontSize: 13,
      },
      { text: handleTime(order.pay_time), x: 20, y: 406, fontSize: 12, color: '#8a9099' },
      { text: `共${line.num}件商品 总计: ¥${total}`, x: 20, y: 428, fontSize: 13 },
      { url: code, x: 204, y: 384, w: 96, h: 96 },
    ],
  }
}
