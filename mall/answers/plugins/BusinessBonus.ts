import {
  ApplyCode,
  bonusShopApi,
  BonusShopType,
  type BusinessLevelRecord,
} from '@/routes/plugins/BusinessBonus/api'
import { roles, type BusinessRole } from '@/routes/plugins/BusinessBonus/roles'
import type { UpgradeGoodsItem } from '@/routes/customAddons2/BusinessBonus/upgradeGoods'
import { answer, refuse, slice, type Mall, type Visit } from '../../engine'
import { dayMs, priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { catalogue, type Goods } from '../../stock/goods/goods'
import { merchants } from '../../stock/shops/merchants'
import { demoPeople } from '../../stock/people/people'
import { rewards } from '../../stock/money/rewards'
import { stores } from '../../stock/shops/stores'
import { perCent, sumOf, teamOrdersOf } from '../../stock/people/teamOrders'

const folder = '/plugins/BusinessBonus'
sample(`${folder}/index`, {}, { title: '招商分红' })
sample(`${folder}/index`, {}, { as: 'promoter' })
sample(`${folder}/index`, {}, { as: 'newcomer' })
sample(`${folder}/myStore`, { store_type: BonusShopType.store, type: 0 })
sample(`${folder}/applyBusinessUser`, { type: 1, level: 2 })
sample(`${folder}/beBusinessUser`, { type: 0 })

const [promoter, center] = roles
type Standing = 'waiting' | 'held'

/** Who has which role, or has applied for it, by `user-role`. */
const standings = slice(
  () =>
    new Map<string, Standing>([
      [`${demoPeople.shopper.user_id}-${promoter.type}`, 'held'],
      [`${demoPeople.promoter.user_id}-${center.type}`, 'held'],
    ]),
)
const keyOf = ({ user }: Visit, { type }: BusinessRole) => `${user.user_id}-${type}`
const standingIn = (visit: Visit, role: BusinessRole) => visit.of(standings).get(keyOf(visit, role))

const bonus = rewards(teamOrdersOf, ({ cents }) => perCent(cents, 2))

// --- who has been brought in ---
const since = (mall: Mall, days: number) => Math.floor((mall.now() - days * dayMs) / 1000)

const broughtIn = slice((mall) => [
  ...mall
    .of(stores)
    .slice(0, 3)
    .map(({ id, name }, index) => ({
      id,
      name,
      logo: `/static/store/${id}.svg`,
      type: BonusShopType.store,
      created_at: since(mall, 90 - index * 20),
    })),
  ...merchants.map(({ id, name, logo }, index) => ({
    id,
    name,
    logo,
    type: BonusShopType.merchant,
    created_at: since(mall, 40 - index * 10),
  })),
])
const shopOf = (visit: Visit, { id }: { id: number }) => {
  const shops = visit.of(broughtIn)
  return shops[id % shops.length] ?? refuse('门店不存在')
}

answer(bonusShopApi.storeList, (_, visit) =>
  visit.of(broughtIn).map(({ id, name, type }) => ({ store_id: id, store_name: name, store_type: type })),
)

const sales = (visit: Visit) =>
  bonus.records(visit).map((order, id) => ({ ...order, id, shop: shopOf(visit, { id }) }))

const bonusOf = (sold: ReturnType<typeof sales>) => priceText(sumOf(sold, ({ cents }) => perCent(cents, 2)))

const daysIn: Record<string, number> = {
  today: 1,
  one_week: 7,
  two_week: 14,
  one_month: 30,
  three_month: 90,
  six_month: 180,
  one_year: 365,
}

// --- the levels ---
function soldGoods({ id, name, gallery, price, listPrice }: Goods): UpgradeGoodsItem {
  return {
    id,
    goods_name: name,
    cover_pic: gallery[0],
    price: priceText(price),
    ...(listPrice > 0 && { original_price: priceText(listPrice) }),
  }
}

function levelsOf(visit: Visit, role: BusinessRole): BusinessLevelRecord[] {
  const ofMall = visit.of(catalogue).search({}).slice(0, 3).map(soldGoods)
  const [store] = visit.of(stores)
  const ofStores = (store?.goods ?? []).slice(0, 3).map((goods, index) => ({
    ...soldGoods(goods),
    store_id: store?.id,
    goods_style: 1 + (index % 2),
  }))
  const ways = [
    { is_apply: 1 },
    { is_apply: 1, buy_goods_upgrade_type: 1, buy_goods_upgrade_method: 1 },
    { is_apply: 0, buy_goods_upgrade_type: 1, buy_goods_upgrade_method: 2, goods_list: ofMall },
    { is_apply: 0, buy_goods_upgrade_type: 2, buy_goods_upgrade_method: 1 },
    { is_apply: 1, buy_goods_upgrade_type: 2, buy_goods_upgrade_method: 2, goods_list: ofStores },
  ]
  return ways.map((way, index) => ({
    level: index + 1,
    level_name: ['普通', '银牌', '金牌', '铂金', '钻石'][index] + role.name,
    benefit_intro: `<p>引进的门店和商户每成交一单，得订单金额 <strong>${index + 2}%</strong> 的分红。</p><p>售后期结束后自动结算，可随时提现。</p>`,
    is_buy_goods_upgrade: Number('buy_goods_upgrade_type' in way),
    ...way,
  }))
}

for (const role of roles) {
  const { calls } = role

  answer(calls.userInfo, (_, visit) => {
    const { user_id: id, nickname, avatar_url } = visit.user
    const isHeld = standingIn(visit, role) === 'held'
    const shops = isHeld ? visit.of(broughtIn) : []
    const record = {
      level_name: `普通${role.name}`,
      bonus_rate: 2,
      history_bonus_amount: bonus.sums(visit).total,
      store_number: shops.filter(({ type }) => type === BonusShopType.store).length,
      mch_number: shops.filter(({ type }) => type === BonusShopType.merchant).length,
    }
    const earnedAt = (daysAgo: number) =>
      bonusOf(sales(visit).filter(({ at }) => Math.floor((visit.now - at) / dayMs) === daysAgo))
    return {
      ...(role === promoter
        ? { is_business_user: Number(isHeld), business_user: isHeld ? record : null }
        : { center_user: isHeld ? record : null }),
      user_info: { id, nickname, avatar_url },
      upgrade_type: 0,
      bonus_count: ['今天', '昨天', '前天'].map((title, daysAgo) => ({ title, value: earnedAt(daysAgo) })),
    }
  })

  answer(calls.applyInfo, ({ level = '1' }, visit) => {
    const { user_id, nickname, mobile } = visit.user
    const wanted = levelsOf(visit, role).find((one) => one.level === Number(level)) ?? refuse('等级不存在')
    return {
      benefit_intro: wanted.benefit_intro,
      level_name: wanted.level_name,
      bonus_rate: wanted.level + 1,
      user_id,
      nickname,
      mobile,
      is_applying: Number(standingIn(visit, role) === 'waiting'),
    }
  })

  /** Anybody may be a promoter; centres are looked at first. */
  answer(calls.apply, (_, visit) => {
    if (standingIn(visit, role) === 'waiting') refuse('您的申请正在审核中')
    const isApproved = role === promoter
    const key = keyOf(visit, role)
    visit.of(standings).set(key, isApproved ? 'held' : 'waiting')
    visit.mall.review(() => visit.of(standings).set(key, 'held'))
    visit.msg = '提交成功，请等待审核'
    return { res_code: isApproved ? ApplyCode.approved : ApplyCode.waiting }
  })

  answer(calls.rewards, ({ bonus_status, store_id, store_type, time_value = '', ...page }, visit) => {
    const days = daysIn[time_value] ?? Infinity
    const sold = sales(visit).filter(
      ({ isSettled, at, shop }) =>
        Number(isSettled) === bonus_status &&
        visit.now - at < days * dayMs &&
        (!store_id || (shop.id === store_id && shop.type === store_type)),
    )
    return {
      ...paged(
        sold.map((order) => ({
          id: order.id,
          order_no: order.no,
          store_name: order.shop.name,
          pay_money: order.price,
          bonus_amount: order.amount,
          bonus_status: Number(order.isSettled),
          bonus_status_text: order.status_text,
          created_at: order.seconds,
          goods_list: order.goods.map(({ goods_name, pic_url, num }) => ({
            goods_name,
            cover_pic: pic_url,
            num,
          })),
        })),
        page,
      ),
      bonus_amount_count: bonusOf(sold),
    }
  })

  answer(calls.levels, (page, visit) => paged(levelsOf(visit, role), page))

  answer(calls.shops, ({ store_type, ...page }, visit) =>
    paged(
      visit
        .of(broughtIn)
        .filter(({ type }) => standingIn(visit, role) === 'held' && type === store_type)
        .map(({ type, ...shop }) => ({
          ...shop,
          bonus_amount: bonusOf(
            sales(visit).filter((sale) => sale.shop.id === shop.id && sale.shop.type === type),
          ),
        })),
      page,
    ),
  )
}
