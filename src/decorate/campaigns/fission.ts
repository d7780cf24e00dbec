/*
 * Builds the card of a fission goods, the address of its page, and the act of sharing it. The page
 * address and the share count both go by the id from idOf, so they refer to the same goods.
 */
import type { GoodsCard } from '@/components/goodsCard'
import { formatAddress } from '@/platform/pages'
import type { FissionConfig, FissionGoods } from '@/utils/api/records/decoration'
import { reportFailure } from '@/utils/server/failure'
import { sharePage } from '@/utils/sharing/share'
import { keepDecimal } from '@/utils/values/money'
import { told } from '@/utils/values/told'
import { blockApi } from '../blocks/api'

type Goods = Pick<FissionGoods, 'goods' | 'goods_id'>
/**
 * The id inside goods wins; goods_id stands in only when that is null or undefined.
 */
const idOf = ({ goods, goods_id }: Goods) => goods.id ?? goods_id

export const fissionPage = (proId: number) =>
  formatAddress({
    route: '/customAddons3/SuperFission/goodDetail',
    query: { proId, marketing_type: 'SuperFission' },
  })
export const fissionGoodsPage = (one: Goods) => fissionPage(idOf(one))

export function fissionCard(
  { goods, activity_price, activity_num }: FissionGoods,
  { is_show_num }: FissionConfig = {},
): GoodsCard {
  // The note on what is left needs is_show_num to be exactly the number 1; without a config it is
  // left out.
  return {
    picture: goods.cover_pic,
    title: goods.goods_name,
    subtitle: goods.subtitle,
    notes: is_show_num === 1 ? [told`剩余${activity_num}次`] : [],
    priceLabel: '活动价',
    price: keepDecimal(activity_price),
    symbol: '¥',
  }
}

/** Each share may be worth another go. One that can't be counted goes on all the same. */
export async function countFissionShare(goods_id: number) {
  await blockApi.countFissionShare({ goods_id }).catch(reportFailure)
}

export async function shareFissionGoods(one: Goods) {
  const { goods_name: title, subtitle, cover_pic: picture } = one.goods
  // The count is awaited before sharing, so a slow reply delays the share.
  await countFissionShare(idOf(one))
  return sharePage({ title, description: subtitle, picture, route: fissionGoodsPage(one) })
}
