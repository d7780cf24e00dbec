import type { Visit } from '../engine'
import { catalogue } from '../stock/goods/goods'
import { block, goodsLink, link, nav, open } from './block'

/** The home of a blind-box shop: small things that make a good surprise. */
export function blindBoxHome(visit: Visit, name: string, folder: string) {
  const surprises = visit.of(catalogue).search({ categoryId: 7 })
  return [
    nav({ name, mainPage: { defColor: '#f3eefb', paddingBottom: '12px' } }),
    block(
      'carousel-img',
      { imgAdArr: [{ imgUrl: 'banner/draw-low.svg', url: link(`${folder}/GoodsList`) }] },
      { spaceStyle: { margin: '6px 24rpx 0' } },
    ),
    block(
      'button-group',
      {
        iconList: [
          { btnText: '全部盲盒', imgUrl: 'icon/all.svg', link_params: link(`${folder}/GoodsList`) },
          { btnText: '我的奖金', imgUrl: 'icon/bonus.svg', link_params: link(`${folder}/bonusDetailed`) },
          { btnText: '我的订单', imgUrl: 'icon/order.svg', link_params: link('/plugins/pages/order/list') },
        ],
        buttonData: { shape: 'circle', single_line: 4 },
      },
      open,
    ),
    {
      ...block(
        'commodity-group',
        { titleRadio: true, title: '本周盲盒', goods: surprises.map(goodsLink) },
        open,
      ),
      funcListItem: { type: 'blindbox-goods' },
    },
  ]
}
