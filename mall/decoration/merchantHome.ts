import { merchants } from '../stock/shops/merchants'
import { block, card, entries, link, nav, open } from './block'

/** The home of all merchants together. */
export function merchantsHome() {
  return [
    nav({ name: '联盟商户', share: { title: '街坊都在逛的店', desc: '一处下单，多家好店' } }),
    block(
      'carousel-img',
      { imgAdArr: [{ imgUrl: 'banner/fruit.svg', url: link('/plugins/Mch/store/index?mch_id=3') }] },
      // The page gives its pictures more height than this one has.
      { spaceStyle: { margin: '-38rpx 24rpx -50rpx' } },
    ),
    block(
      'button-group',
      {
        iconList: entries(4, [
          { route: '/plugins/Mch/store/salesroomclassify', btnText: '商户分类', imgUrl: 'icon/store.svg' },
          { route: '/plugins/Mch/store/excellentList', btnText: '商户优选', imgUrl: 'icon/gift.svg' },
          { route: '/plugins/Mch/classify', btnText: '全部商品', imgUrl: 'icon/all.svg' },
          { route: '/plugins/Mch/index', btnText: '我要入驻', imgUrl: 'icon/shop.svg' },
        ]).map(({ route, ...button }) => ({ ...button, link_params: link(route) })),
        buttonData: { shape: 'circle', single_line: 4 },
      },
      open,
    ),
    block('mch', { titleRadio: true, goods: merchants.map(({ id }) => ({ params: { id } })) }, card),
  ]
}
