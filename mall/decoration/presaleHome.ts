import type { Visit } from '../engine'
import { priceText } from '../engine/format'
import type { Goods } from '../stock/goods/goods'
import { salePrice } from '../stock/goods/goodsReplies'
import { campaignId } from '../stock/campaigns/campaignIds'
import { block, entries, link, nav, open } from './block'

/** The home of goods that are kept for a deposit. */
export function presaleHome(goods: readonly Goods[], period: { from: string; to: string }, visit: Visit) {
  return [
    nav({
      name: '新品预售',
      mainPage: { defColor: '#f5f6f8', paddingBottom: '72px' },
      share: { title: '付定金，抢先订', desc: '当季好物，产地直发' },
    }),
    block(
      'carousel-img',
      { imgAdArr: [{ imgUrl: 'banner/fruit-low.svg', url: link('/plugins1/earnest/list') }] },
      { spaceStyle: { margin: '6px 24rpx 0' } },
    ),
    block(
      'button-group',
      {
        iconList: entries(3, [
          { route: '/plugins1/earnest/list', btnText: '预售商品', imgUrl: 'icon/all.svg' },
          { route: '/plugins1/earnest/order/list?current=1', btnText: '待付尾款', imgUrl: 'icon/order.svg' },
          { route: '/plugins1/earnest/notification/index', btnText: '预售须知', imgUrl: 'icon/note.svg' },
        ]).map(({ route, ...button }) => ({ ...button, link_params: link(route) })),
        buttonData: { shape: 'circle', single_line: 3 },
      },
      open,
    ),
    block(
      'presale-goods',
      {
        titleRadio: true,
        title: '正在预售',
        typeIndex: 1,
        goods: goods.map(({ id, name, gallery, price }) => ({
          params: {
            id,
            goods_id: id,
            activity_id: campaignId(id),
            title: name,
            img: gallery[0],
            price: priceText(price),
            presale_price: priceText(salePrice(price, visit.guest, 'DepositPresale')),
            virtual_payment_num: 60 + id * 3,
            deposit_start_at: period.from,
            deposit_end_at: period.to,
          },
        })),
      },
      open,
    ),
  ]
}
