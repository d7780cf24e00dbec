/*
 * Describes how goods of certain kinds differ on the goods page: where their details come from,
 * which cart takes them and which page takes the order. `index.ts` looks the rules up by marketing
 * type or client build, and a kind without rules gets an empty set. The detail functions reshape
 * an add-on's reply into an ordinary goods record, so that the page needs no case for them.
 * `assetFields` stands apart and depends only on the installed add-ons.
 */
import { formatAddress } from '@/platform/pages'
import { addonCalls } from '@/utils/api/addons'
import { purchaserCartApi } from '@/utils/api/cart'
import type { GoodsDetailQuery, SkuRecord } from '@/utils/api/records/goods'
import { isInstallAddons, type AddonKey } from '@/utils/mall/addons'
import { venueCart, venueCartPage } from '@/utils/shops/venueCart'
import { addonGoodsApi } from './goodsApi'
import type { GoodsRules } from './types'

/** Which of them the server keeps out of the cart, it says with each goods. */
const supplied: GoodsRules = { buying: 'single' }

/** Where it takes points, these are its price. */
const inPoints = <Priced extends Pick<SkuRecord, 'price' | 'exchange_price'>>(priced: Priced) => ({
  ...priced,
  price: priced.exchange_price ?? priced.price,
})
async function scoreGoods(query: GoodsDetailQuery) {
  const goods = await addonCalls.scoreMall.goodsDetail(query)
  // The goods and each of its variants are repriced separately. With a price of 120 and an
  // `exchange_price` of 50 the result is 50; an `exchange_price` of 0 counts too, as only null and
  // undefined fall back.
  return inPoints({ ...goods, attr: goods.attr.map(inPoints) })
}

async function flashSaleGoods(query: GoodsDetailQuery) {
  const { goods, status, remain_time } = await addonCalls.Seckill.goodsDetail(query)
  // The reply holds status and time left beside the goods, so they are merged in. Its status wins,
  // even 0.
  return { ...goods, activity_status: status ?? goods.activity_status, remain_time }
}

export const goodsRules = {
  supplied,
  ScoreMall: { ...supplied, detail: scoreGoods, isLive: true, keepsKind: true },
  Rebate: { detail: addonCalls.rebate.detail, asksFor: 'pid', isLive: true },
  Seckill: {
    ...supplied,
    detail: flashSaleGoods,
    asksFor: 'activity_id',
    isLive: true,
    entries: ['home', 'cart'],
  },
  FunMall: { detail: addonGoodsApi.funMallDetail },
  JsTanErp: { ...supplied, valet: 'beside' },
  UpgradeGift: { valet: 'never' },
  Purchase: {
    cart: () => ({
      list: addonCalls.Purchase.list,
      add: addonCalls.Purchase.addCart,
      update: purchaserCartApi.update,
    }),
  },
  Kelmont: {
    entries: ['service', 'cart'],
    // `page` comes after the spread, so it would win over one from `venueCart`.
    cart: ({ meetingplace_id }) => ({
      ...venueCart(Number(meetingplace_id)),
      page: venueCartPage(Number(meetingplace_id)),
    }),
    // A visit without a venue, with number 0, starts no such order. `order_source` repeats this
    // kind's key, by which `kindOfSale` finds it again.
    order: ({ meetingplace_id }) =>
      meetingplace_id ? { meetingplace_id, order_source: 'Kelmont' } : undefined,
  },
  ProductGift: { buying: 'only', isSoldOffSale: true, entries: ['home', 'service'], namesSharer: true },
  Zentaro: { submitPage: () => '/customDesigns/Zentaro/Outpatient/order/orderSubmit' },
  DravikStore: {
    submitPage: ({ stock }) =>
      formatAddress({ route: '/customDesigns/DravikStore/order/orderSubmit', query: { stock } }),
  },
} satisfies Record<string, GoodsRules>

const assets: [AddonKey, string[]][] = [
  ['Tessrin', ['Addons_tessrin_score']],
  ['TessrinEquity', ['Addons_equity']],
  [
    'FunMall',
    [
      'Addons_contribute_cy',
      'Addons_frozen_contribute_cy',
      'Addons_midou_cy',
      'Addons_frozen_midou_cy',
      'Addons_gold_coin_cy',
    ],
  ],
]

/** The further prices that the mall's add-ons give a goods. */
export function assetFields() {
  // Checked anew at each call. With only TessrinEquity installed the result is `Addons_equity` and
  // `system_score`; the latter is there in any case.
  return [...assets.flatMap(([addon, fields]) => (isInstallAddons(addon) ? fields : [])), 'system_score']
}
