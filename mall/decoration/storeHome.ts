import type { Visit } from '../engine'
import { priceText } from '../engine/format'
import { stores } from '../stock/shops/stores'
import { block, card, entries, link, nav, open } from './block'

/** The home of all stores together. */
export function storesHome(visit: Visit) {
  const all = visit.of(stores)
  const ofStores = all.slice(0, 4).flatMap(({ id: store_id, goods }) =>
    goods.slice(0, 2).map(({ id, name, gallery, price }) => ({
      params: { id, store_id, goods_name: name, img: gallery[0], price: priceText(price), show_type: 1 },
    })),
  )
  return [
    nav({ name: '青禾门店' }),
    block(
      'carousel-img',
      { imgAdArr: [{ imgUrl: 'banner/tea.svg', url: link('/plugins2/Store/store/index?store_id=1') }] },
      { spaceStyle: { margin: '6px 24rpx 0' } },
    ),
    block(
      'button-group',
      {
        iconList: entries(4, [
          { route: '/plugins2/Store/store/salesroomclassify', btnText: '门店分类', imgUrl: 'icon/store.svg' },
          { route: '/plugins2/Store/store/excellentList', btnText: '到店优选', imgUrl: 'icon/gift.svg' },
          { route: '/plugins2/Store/coupon/couponList', btnText: '门店券', imgUrl: 'icon/coupon.svg' },
          { route: '/plugins2/Store/index', btnText: '我要开店', imgUrl: 'icon/shop.svg' },
        ]).map(({ route, ...button }) => ({ ...button, link_params: link(route) })),
        buttonData: { shape: 'circle', single_line: 4 },
      },
      open,
    ),
    block(
      'store',
      {
        titleRadio: true,
        title: '优选好店',
        goods: all
          .slice(0, 5)
          .map(({ id, name }) => ({ params: { id, store_name: name, img: `/static/store/${id}.svg` } })),
      },
      card,
    ),
    block('store-prioritizing', { titleRadio: true, title: '到店优选', goods: ofStores }, card),
  ]
}
