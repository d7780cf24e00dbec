import type { Visit } from '../engine'
import { coupons } from '../stock/money/coupons'
import { shelfOf } from '../stock/goods/goods'
import { offersOf } from '../stock/shops/storeReplies'
import type { Store } from '../stock/shops/stores'
import { block, card, corners, goodsLink, link, nav, open } from './block'

/** The home of one store in a mall that shows whichever is nearest. */
export function stewardHome(store: Store, hasAlert: boolean, visit: Visit) {
  // Each store also hands out one of the mall's.
  const ofMall = visit
    .of(coupons)
    .offersTo(visit.guest?.user_id)
    .filter(({ id }) => id === (store.id % 2 ? 1 : 2))
  const menu = '/customDesigns/Wistrel/menu/index'
  const [shelf = 0] = store.goods.map(shelfOf)
  const look = nav({
    name: store.name.split('·')[0],
    mainPage: { defColor: '#f4f6f3', paddingBottom: '12px' },
  })
  const page = [
    { ...look, data: { ...look.data, searchSwitch: true, placeholder: '搜搜店里有什么' } },
    block(
      'carousel-img',
      { imgAdArr: [{ imgUrl: 'banner/home.svg', url: link(menu) }] },
      { spaceStyle: { margin: '6px 24rpx 0' } },
    ),
    block(
      'button-group',
      {
        iconList: [
          { btnText: '全部商品', imgUrl: 'icon/shop.svg', link_params: link(menu) },
          {
            btnText: '店长推荐',
            imgUrl: 'icon/gift.svg',
            link_params: link(`${menu}?classificationArray=${shelf}`),
          },
          {
            btnText: '购物车',
            imgUrl: 'icon/cart.svg',
            link_params: link('/plugins2/Store/cart/index'),
          },
          {
            btnText: '换家门店',
            imgUrl: 'icon/store.svg',
            link_params: link('/customDesigns/Wistrel/location/index'),
          },
        ],
        buttonData: { shape: 'circle', single_line: 4 },
      },
      open,
    ),
    block(
      'store-coupons',
      {
        titleRadio: true,
        title: '到店领券',
        goods: [
          ...offersOf(store, visit).map((coupon) => ({ ...coupon, store_id: store.id })),
          ...ofMall.map((coupon) => ({ ...coupon, store_id: 0 })),
        ].map((coupon) => ({ params: { ...coupon, sub_price: coupon.sub_price ?? '' } })),
      },
      { ...card, spacing: '10px', searchIpts: corners },
    ),
    block(
      'store-commodity-group',
      {
        titleRadio: true,
        title: '这家店在卖',
        goods: store.goods.map((goods) => {
          const { params, ...picked } = goodsLink(goods)
          return { ...picked, params: { ...params, store_id: store.id, show_type: 1 } }
        }),
      },
      { ...open, spacing: '8px' },
    ),
  ]
  const alert = {
    funcListItem: { type: 'popup-advertisement' },
    isShow: true,
    data: { showType: 2, linkItem: link(menu) },
    computedStyle: {},
  }
  return hasAlert ? [...page, alert] : page
}
