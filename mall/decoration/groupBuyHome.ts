import type { GroupBuyEdition } from '@/editions/groupBuy/api'
import type { Visit } from '../engine'
import { priceText } from '../engine/format'
import { catalogue, type Goods } from '../stock/goods/goods'
import { salePrice } from '../stock/goods/goodsReplies'
import { campaignId } from '../stock/campaigns/campaignIds'
import { activityTimes, groupSize } from '../stock/campaigns/groupBuys'
import { block, card, link, nav, open } from './block'

/** Goods for groups as the editor copies them into a page. */
export function pickedForGroups(goods: Goods, visit: Visit) {
  const { id, name, gallery, price, sold } = goods
  const forGroups = salePrice(price, visit.guest, 'GroupBuy')
  const { start_at, end_at } = activityTimes(goods, visit.now)
  return {
    id,
    goods_id: id,
    activity_id: campaignId(id),
    title: name,
    img: gallery[0],
    price: priceText(price),
    group_size: groupSize(id),
    total_num: sold,
    sheng: priceText(price - forGroups),
    group_buy_price: priceText(forGroups),
    start_at,
    end_at,
  }
}

/** The home of an add-on that sells to groups. */
export function groupBuyHome(visit: Visit, { block: type }: GroupBuyEdition, folder: string) {
  const shop = visit.of(catalogue)
  const picked = [6, 1, 2].flatMap((categoryId) => shop.search({ categoryId, sort: 'sales' }).slice(0, 2))
  const goods = picked.map((one) => pickedForGroups(one, visit))
  return [
    nav({ name: '拼团', share: { title: '拼着买更省', desc: '约上好友一起买' } }),
    block(
      'carousel-img',
      { imgAdArr: [{ imgUrl: 'banner/group-high.svg', url: link(`${folder}/list`) }] },
      { spaceStyle: { margin: '0 12px' } },
    ),
    block(
      'button-group',
      {
        iconList: [
          { btnText: '拼团活动', imgUrl: 'icon/gift.svg', link_params: link(`${folder}/list`) },
          { btnText: '我的拼团', imgUrl: 'icon/order.svg', link_params: link(`${folder}/orderList`) },
        ],
        buttonData: { shape: 'circle', single_line: 4 },
      },
      open,
    ),
    block(type, { titleRadio: true, title: '大家都在拼', typeIndex: 1, goods }, card),
  ]
}
