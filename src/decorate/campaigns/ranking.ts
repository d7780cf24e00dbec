/*
 * Turns ranking replies into rows, cards and page addresses; rankingRows accepts a list or a keyed
 * record, so callers can map its result to cards either way.
 */
import type { GoodsCard } from '@/components/goodsCard'
import { formatAddress } from '@/platform/pages'
import type { RankingGoods } from '@/utils/api/records/decoration'

/**
 * Only goods_id is needed, and it travels as proId.
 */
export const rankingGoodsPage = ({ goods_id }: Pick<RankingGoods, 'goods_id'>) =>
  formatAddress({ route: '/customAddons3/PublicRanking/goodsDetail', query: { proId: goods_id } })

/** Servers also key them by number, and leave the list out when there are none. */
export const rankingRows = ({ list = [] }: { list?: RankingGoods[] | Record<string, RankingGoods> }) =>
  Object.values(list)

export function rankingCard(goods: RankingGoods): GoodsCard {
  const { title, subtitle, img, cover_pic, join_number = 0, activity_price } = goods
  // An empty img also falls back to cover_pic, which ?? would not do.
  return {
    picture: img || cover_pic,
    title,
    subtitle,
    notes: [`${join_number}人已参与`],
    priceLabel: '活动价',
    price: activity_price,
    symbol: '¥',
  }
}
