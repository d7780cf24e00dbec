import type { Visit } from '../../engine'
import { dayMs, midnightOf, priceText, timeText } from '../../engine/format'
import { campaignId } from '../../stock/campaigns/campaignIds'
import { opensOn, reservations } from '../../stock/campaigns/subscriptions'
import { giftCount } from '../../stock/goods/gifts'
import { catalogue, type Goods } from '../../stock/goods/goods'
import { salePrice } from '../../stock/goods/goodsReplies'
import { pickedForBargains } from '../bargainHome'
import { pickedForGroups } from '../groupBuyHome'
import { block, card, goodsLink, link, open } from '../block'
import { luckyLink } from '../luckyHome'
import { pickedForReservation } from '../subscribeHome'

/** Blocks of sales campaigns. */
export function campaignBlocks(visit: Visit) {
  const shop = visit.of(catalogue)
  const best = (categoryId: number, count: number) =>
    shop.search({ categoryId, sort: 'sales' }).slice(0, count)
  const at = (days: number) => timeText(midnightOf(visit.now) + days * dayMs)
  const priceIn = ({ price }: Goods, kind: string) => priceText(salePrice(price, visit.guest, kind))
  const picked = ({ id, name, gallery, price }: Goods) => ({
    id,
    goods_id: id,
    title: name,
    img: gallery[0],
    price: priceText(price),
  })

  const groupBuys = best(3, 3).map((goods) => pickedForGroups(goods, visit))
  const presales = best(6, 2).map((goods) => ({
    params: {
      ...picked(goods),
      activity_id: campaignId(goods.id),
      presale_price: priceIn(goods, 'DepositPresale'),
      virtual_payment_num: 60 + goods.id * 3,
      deposit_start_at: at(-1),
      deposit_end_at: at(9),
    },
  }))

  return [
    block('title-block', { title: '营销活动', typeIndex: 3 }),
    {
      ...block(
        'seckill',
        {
          titleRadio: true,
          activity_ids: best(8, 2)
            .map(({ id }) => campaignId(id))
            .join(','),
        },
        card,
      ),
      funcListItem: { type: 'seckill', title: '限时秒杀' },
    },
    block('group-goods', { titleRadio: true, typeIndex: 1, goods: groupBuys.slice(0, 2) }, card),
    block(
      'group-goods-copy',
      { titleRadio: true, title: '拼着买更省', typeIndex: 2, goods: groupBuys.slice(2) },
      card,
    ),
    block(
      'presale-goods',
      {
        titleRadio: true,
        title: '新米预售',
        typeIndex: 3,
        isShowHot: true,
        hotName: '热卖',
        goods: presales,
      },
      open,
    ),
    block('bargain-goods', { titleRadio: true, goods: best(1, 2).map(pickedForBargains) }, card),
    block(
      'gift-goods',
      {
        titleRadio: true,
        goods: best(7, 5).map((goods) => ({
          params: { ...picked(goods), gift_num: giftCount(goods, visit) },
        })),
      },
      { boxBg: '#fff', marginTop: '0px', aroundMargin: '10px', marginBottom: '10px' },
    ),
    block(
      'subscribe-goods',
      {
        titleRadio: true,
        goods: visit
          .of(reservations)
          .activities.slice(1, 3)
          .map((activity) => pickedForReservation(activity, opensOn(visit.now))),
      },
      card,
    ),
    block(
      'lucky-group',
      { title: '拼团抽奖', goods: best(9, 2).map((goods) => luckyLink(goods, visit)) },
      { ...open, spacing: '8px' },
    ),
    block(
      'commodity-lease-goods',
      { title: '先租后买', goods: best(8, 2).map(goodsLink) },
      { ...open, spacing: '8px' },
    ),
    block(
      'super-fission',
      { title: '分享有礼', goods: best(5, 2).map((goods) => ({ ...goodsLink(goods), goods_id: goods.id })) },
      card,
    ),
    block('public-ranking', { titleRadio: true, title: '排队有礼' }, card),
    block('score-list', { titleRadio: true, title: '积分好礼', listType: 2 }, card),
    block(
      'luck-draw',
      {
        luckOrder: 1,
        imgAdArr: [
          {
            imgUrl: '',
            url: { ...link('/customAddons2/LuckDraw/luckDraw?draw_id=1'), id: 1, name: '新春锦鲤抽奖' },
          },
        ],
      },
      { spaceStyle: { margin: '10px 12px 0' }, searchIpts: { borderRadius: '10px 10px 0 0' } },
    ),
  ]
}
