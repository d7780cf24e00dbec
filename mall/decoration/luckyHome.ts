import type { Visit } from '../engine'
import { priceText } from '../engine/format'
import type { Goods } from '../stock/goods/goods'
import { salePrice } from '../stock/goods/goodsReplies'
import { block, entries, goodsLink, link, nav, open } from './block'

/** A goods as lucky groups sell it. */
export function luckyLink(goods: Goods, visit: Visit) {
  const { params, ...picked } = goodsLink(goods)
  const route = `/plugins/LuckyGroup/productDetail?goods_id=${goods.id}`
  const price = priceText(salePrice(goods.price, visit.guest, 'LuckyGroup'))
  return { ...picked, route, params: { ...params, route, price, original_price: priceText(goods.price) } }
}

/** The home of lucky groups, from which all their pages are reached. */
export function luckyHome(goods: readonly Goods[], visit: Visit) {
  return [
    nav({
      name: '幸运拼团',
      mainPage: { defColor: '#fdeee9', paddingBottom: '12px' },
      share: { title: '拼中免单，拼不中也有奖', desc: '和好友一起拼' },
    }),
    block(
      'carousel-img',
      { imgAdArr: [{ imgUrl: 'banner/draw.svg', url: link('/plugins/LuckyGroup/rule') }] },
      { spaceStyle: { margin: '6px 24rpx 0' } },
    ),
    block(
      'button-group',
      {
        iconList: entries(8, [
          { route: '/plugins/LuckyGroup/list', btnText: '我的拼团', imgUrl: 'icon/order.svg' },
          { route: '/plugins/LuckyGroup/myProfit', btnText: '我的收益', imgUrl: 'icon/income.svg' },
          { route: '/plugins/LuckyGroup/bonusPools', btnText: '奖金池', imgUrl: 'icon/gift.svg' },
          { route: '/plugins/LuckyGroup/collageShow', btnText: '成团公示', imgUrl: 'icon/group.svg' },
          { route: '/plugins/LuckyGroup/rule', btnText: '拼团规则', imgUrl: 'icon/note.svg' },
          { route: '/plugins/LuckyGroup/extension', btnText: '推广说明', imgUrl: 'icon/share.svg' },
        ]).map(({ route, ...button }) => ({ ...button, link_params: link(route) })),
        buttonData: { shape: 'circle', single_line: 3 },
      },
      open,
    ),
    block(
      'lucky-group',
      { title: '正在拼团', titleRadio: true, goods: goods.map((one) => luckyLink(one, visit)) },
      { ...open, spacing: '8px' },
    ),
  ]
}
