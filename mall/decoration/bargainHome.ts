import type { Visit } from '../engine'
import { priceText } from '../engine/format'
import { catalogue, type Goods } from '../stock/goods/goods'
import { salePrice } from '../stock/goods/goodsReplies'
import { campaignId } from '../stock/campaigns/campaignIds'
import { block, card, link, nav, open } from './block'

/** Goods to haggle over as the editor copies them into a page. */
export const pickedForBargains = ({ id, name, gallery, price }: Goods) => ({
  id,
  goods_id: id,
  activity_id: campaignId(id),
  title: name,
  img: gallery[0],
  price: priceText(price),
  min_price: priceText(salePrice(price, undefined, 'Bargain')),
})

/** The home of goods whose price friends can cut. */
export function bargainHome(visit: Visit) {
  const shop = visit.of(catalogue)
  const goods = [1, 2, 6].flatMap((categoryId) => shop.search({ categoryId, sort: 'sales' }).slice(0, 2))
  return [
    nav({ name: '砍价', share: { title: '砍价', desc: '好友帮忙，越砍越低' } }),
    { funcListItem: { type: 'bargain-popup' }, isShow: true, data: { value: true, count: 1 } },
    block(
      'carousel-img',
      { imgAdArr: [{ imgUrl: 'banner/fruit-high.svg', url: link('/customAddons2/bargain/index') }] },
      { spaceStyle: { margin: '0 12px' } },
    ),
    block(
      'button-group',
      {
        iconList: [
          { btnText: '砍价商品', imgUrl: 'icon/gift.svg', link_params: link('/plugins/bargain/list') },
          { btnText: '砍价大厅', imgUrl: 'icon/all.svg', link_params: link('/customAddons2/bargain/index') },
        ],
        buttonData: { shape: 'circle', single_line: 4 },
      },
      open,
    ),
    block(
      'bargain-goods',
      { titleRadio: true, title: '大家都在砍', goods: goods.map(pickedForBargains) },
      card,
    ),
  ]
}
