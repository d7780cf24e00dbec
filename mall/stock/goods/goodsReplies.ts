import { type GoodsRecord, type GoodsRow, GoodsType, prescriptionOnly } from '@/utils/api/records/goods'
import { CouponFromType } from '@/utils/api/records/coupon'
import { coupons } from '../money/coupons'
import { serviceAddress } from '../customerService'
import type { Visit } from '../../engine'
import { priceText, readCents } from '../../engine/format'
import { catalogue, shelfOf, type Goods } from './goods'
import { merchantOf } from '../shops/merchants'
import { isDistributor } from '../people/distributors'
import { memberLevels, type Person } from '../people/people'

/** What a member of this level pays, in cents. */
export function memberPrice(cents: number, person: Person | undefined) {
  return Math.round((cents * memberLevels[person?.level ?? 1].pays) / 100)
}

/** What everybody pays in a campaign, in per cent of the price, by the campaign's `marketing_type`. */
const campaigns: Record<string, number> = {
  Seckill: 70,
  GroupRush: 70,
  GroupBuy: 75,
  GroupBuyCopy: 75,
  GroupBuyRebate: 75,
  LuckyGroup: 65,
  Bargain: 60,
  SuperFission: 80,
  PublicRanking: 90,
  DepositPresale: 85,
  // Members ask the same of everybody, and so do points.
  MiniMall: 100,
  ScoreMall: 100,
  FunMall: 100,
  // Its planter has worked for the fruit.
  Farm: 0,
}

/** What a person pays for a goods as a kind of sale sells it, in cents: its page and the order say the same. */
export function salePrice(cents: number, person?: Person, kind = '') {
  const share = campaigns[kind]
  return share === undefined ? memberPrice(cents, person) : Math.round((cents * share) / 100)
}

function stockOf({ skus }: Goods) {
  return skus.reduce((sum, { stock }) => sum + stock, 0)
}

/** What rows and the full record say alike. */
function commonFields(goods: Goods, visit: Visit) {
  const { guest } = visit
  const { id, name, subtitle, gallery, price, listPrice, sold, limit = 0, groups, service, symptoms } = goods
  const forMember = memberPrice(price, guest)
  return {
    id,
    goods_name: name,
    subtitle,
    cover_pic: gallery[0],
    price: priceText(price),
    ...(listPrice > 0 && { original_price: priceText(listPrice) }),
    ...(forMember < price && { member_price: priceText(forMember) }),
    sales_num: sold,
    stock: stockOf(goods),
    goods_type: service ? GoodsType.reservation : GoodsType.normal,
    is_attr: groups.length ? 1 : 0,
    is_collect: guest && visit.of(catalogue).favouritesOf(guest.user_id).includes(goods) ? 1 : 0,
    every_num: limit,
    ...(symptoms && { goods_subtype: prescriptionOnly }),
  }
}

/** A goods as the caller sees it in lists. */
export function goodsRow(goods: Goods, visit: Visit): GoodsRow {
  const earned = Math.round((goods.price * memberLevels[3].earns) / 100)
  return {
    ...commonFields(goods, visit),
    status: goods.state === 'off sale' ? 0 : 1,
    is_show_sales: true,
    ...(visit.guest && isDistributor(visit) && { max_income: priceText(earned) }),
  }
}

/** A goods as the shortest lists have it. */
export const briefGoodsRow = ({ id, name, gallery, price }: Goods) => ({
  id,
  goods_name: name,
  cover_pic: gallery[0],
  price: priceText(price),
})

/** All goods, the cheapest first: what programmes offer to those who have yet to buy something. */
export const cheapestGoods = (visit: Visit) =>
  visit
    .of(catalogue)
    .search({ sort: 'price' })
    .map((goods) => goodsRow(goods, visit))

function detailHtml({ story, gallery, subtitle, service, categoryId }: Goods) {
  const [cover, ...views] = gallery
  const paragraphs = story.map((text, at) => `<p>${text}</p><p><img src="${views[at] ?? cover}" alt=""></p>`)
  // Cakes, courses and medicines, which aren't on the mall's own shelves, have terms of their own.
  const promise = service
    ? '准时到位 · 不满意重做'
    : categoryId && '七天无理由退换 · 破损包赔 · 48 小时内发货'
  return `<h3>${subtitle}</h3>${paragraphs.join('')}${promise ? `<p>${promise}</p>` : ''}`
}

/** A goods as its own page needs it. */
export function goodsRecord(goods: Goods, visit: Visit): GoodsRecord {
  const { guest } = visit
  const offers = visit.of(coupons)
  const others = visit.of(catalogue).search({ categoryId: shelfOf(goods) })
  return {
    ...commonFields(goods, visit),
    bannar_pic: JSON.stringify(goods.gallery.map((pic_url) => ({ pic_url }))),
    is_specified_level: 1,
    specified_level_price: {
      levels_member_price: Object.values(memberLevels)
        .filter(({ pays }) => pays < 100)
        .map(({ name, pays }) => ({ name, member_price: priceText(Math.round((goods.price * pays) / 100)) })),
    },
    detail: detailHtml(goods),
    attr_groups: JSON.stringify(goods.groups),
    attr: goods.skus.map(({ id, signId, price, stock, picture }) => ({
      id,
      sign_id: signId,
      price: priceText(price),
      member_price: priceText(memberPrice(price, guest)),
      stock,
      pic_url: picture,
    })),
    level: guest?.level ?? 0,
    is_on_sale: goods.state === 'off sale' ? 0 : 1,
    can_add_to_cart: true,
    is_bind_popups: goods.byInvitation && guest && !guest.inviterId ? 1 : 0,
    ...(goods.forOthers && guest && isDistributor(visit) && { is_valet_order: 1 }),
    coupon_list: offers
      .offersTo(guest?.user_id)
      .filter(
        ({ id, from_type }) =>
          from_type === CouponFromType.platform && offers.countsFor(offers.offer(id), goods.id),
      ),
    mch_id: merchantOf(goods).id,
    ...(goods.source && { goods_source: goods.source }),
    ...(goods.build && { [`is_${goods.build}_goods`]: 1 }),
    customer_service: { web_service_applets: serviceAddress(visit), web_service_enterprise_id: 'demo' },
    extra2_goods_list: others
      .filter((other) => other !== goods)
      .slice(0, 6)
      .map((other) => goodsRow(other, visit)),
  }
}

/** A goods as the page of a campaign needs it, which the campaign's `marketing_type` names: at one price for all. */
export function campaignGoods(goods: Goods, visit: Visit, kind: string): GoodsRecord {
  const reduced = (cents: number) => priceText(salePrice(cents, visit.guest, kind))
  const record = goodsRecord(goods, visit)
  return {
    ...record,
    price: reduced(goods.price),
    original_price: priceText(goods.price),
    member_price: undefined,
    is_specified_level: 0,
    can_add_to_cart: false,
    attr: record.attr.map((sku) => ({
      ...sku,
      price: reduced(readCents(sku.price)),
      member_price: undefined,
    })),
  }
}
