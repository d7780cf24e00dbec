/*
 * Runs the desk of a card merchant: how somebody becomes one, by a form or by buying certain
 * goods, and what their store has sold since a chosen day. The status call and the sales figures
 * both ask for the caller's store through one helper, which may create that store on the way, so a
 * call that looks like a plain read can write. Sales go through one filter by store, period and
 * order state before they are summed or ranked. An application has to be stored before it can be
 * refused, which fixes the order of steps in the form's handler.
 */
import { cardRightsApi } from '@/routes/customAddons2/CardRights/api'
import { ApplyStep, OrderType, ServiceOrderStatus } from '@/routes/customAddons2/CardRights/records'
import { answer, refuse, type Visit } from '../../../engine'
import { dayMs, dayText, midnightOf, priceText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { hasBought } from '../../../stock/goods/entryGoods'
import { catalogue } from '../../../stock/goods/goods'
import { merchantReply } from '../../../stock/orders/memberCardReplies'
import { cardOrders, orderedItem } from '../../../stock/orders/memberCards'
import { cardMerchantApplications } from '../../../stock/people/cardMerchantApplications'
import { demoPeople } from '../../../stock/people/people'
import { smsCodes } from '../../../stock/people/smsCodes'
import { sumOf } from '../../../stock/people/teamOrders'
import { cardMerchants } from '../../../stock/shops/cardMerchants'

const folder = '/customAddons2/CardRights/MerchantDesks'
sample(`${folder}/index`, {}, { as: 'promoter', title: '会员卡商家前台' })
sample(`${folder}/index`, { current: 1, orderCurrent: 1 }, { as: 'promoter' })
sample(`${folder}/merchantEntry`, { isLicense: 1 }, { as: 'newcomer' })
sample(`${folder}/applyPending`, { desc: '' }, { as: 'promoter' })
sample(`${folder}/cardList`, { type: 1, merchantId: 1 }, { as: 'promoter' })
sample(`${folder}/cardList`, { type: 2, merchantId: 1 }, { as: 'promoter' })
sample(`${folder}/goods/goodsList`)
sample(`${folder}/goods/goodsDetail`, { goods_id: 16 })

// --- how one becomes a merchant ---

const entryGoods = [16, 19, 34]

/** The shopper joins by buying goods, everybody else by a form. */
const joinsByGoods = ({ user }: Visit) => user.user_id === demoPeople.shopper.user_id

/** Whose store begins with their own name. */
function openStore(visit: Visit) {
  const { nickname, mobile, user_id: ownerId } = visit.user
  // The new store borrows its place from merchant 2, so that record has to stay in the table.
  const { address, latitude, longitude } = visit.of(cardMerchants).find(2)
  const name = `${nickname}养护馆`
  const logo = `/static/store/${name}.svg`
  const about = '<p>新店开业，欢迎光临。</p>'
  const phones = [mobile]
  return visit
    .of(cardMerchants)
    .add({ name, logo, address, latitude, longitude, about, phones, isOpen: true, ownerId })
}

/** The store of whoever calls; also one that they have just been given. */
function ownStore(visit: Visit) {
  // The look-up comes first, so a store is opened only where none is found. Without it each status
  // call of a shopper with the goods would add one more.
  const own = visit.of(cardMerchants).own(visit)
  // Whoever joins by the form gets undefined here until a store of theirs exists; buying the goods
  // opens nothing for them.
  return own ?? (joinsByGoods(visit) && hasBought(entryGoods, visit) ? openStore(visit) : undefined)
}

answer(cardRightsApi.getMerchantStatus, (_, visit) => {
  const { step, refusedFor } = visit.of(cardMerchantApplications).of(visit.user.user_id)
  const own = ownStore(visit)
  const byGoods = joinsByGoods(visit)
  // A store outranks the stored step. The shopper who bought the goods may never have sent a form,
  // yet is told approved because the store was opened a moment ago.
  return {
    apply_step: own ? ApplyStep.approved : step,
    check_remark: refusedFor,
    settings: { is_need_license: 1, is_can_enter: byGoods ? 0 : 1, enter_model: byGoods ? 2 : 1 },
    merchant: own && merchantReply(own),
  }
})

answer(cardRightsApi.enterApply, (form, visit) => {
  const { user_id } = visit.user
  // The code is used up before the form is stored, so an error thrown here leaves the application
  // as it was.
  visit.of(smsCodes).use(form.merchant_mobile, form.vcode)
  const applications = visit.of(cardMerchantApplications)
  applications.apply(user_id, form)
  // The refusal is handed over as a callback and needs the application stored above. A form with a
  // banner picture asks for no such refusal.
  if (!form.banner_pic) visit.mall.review(() => applications.refuse(user_id, '请补充店铺照片'))
  return null
})

/** Who was refused goes on with what they have sent. */
answer(
  cardRightsApi.getEnterDraft,
  (_, visit) => visit.of(cardMerchantApplications).of(visit.user.user_id).form ?? null,
)

answer(cardRightsApi.getGoodsList, (query, visit) => {
  // The goods come out in the order of the id list, not in that of the catalogue.
  const goods = entryGoods.map((id) => visit.of(catalogue).find(id))
  return paged(
    goods.map(({ id, name, gallery, price }) => {
      return { id, cover_pic: gallery[0], goods_name: name, price: priceText(price) }
    }),
    query,
  )
})

// --- what a store sells ---

/** When a period began: today, this week, month or year. */
function beginOf(period: string, now: number) {
  const today = midnightOf(now)
  const [year, month] = dayText(now).split('-')
  // getUTCDay counts from Sunday as 0; adding 6 modulo 7 makes Monday 0 and Sunday 6. The day is
  // both parsed and read as UTC, so the time zone of the machine can't shift it.
  const weekday = (new Date(`${dayText(now)}T00:00Z`).getUTCDay() + 6) % 7
  // On a Wednesday weekday is 2, so period 2 begins two days before today's midnight, on Monday.
  // Month and year begin at midnight of UTC+8, whatever zone the code runs in.
  const begins: Record<string, number> = {
    2: today - weekday * dayMs,
    3: Date.parse(`${year}-${month}-01T00:00+08:00`),
    4: Date.parse(`${year}-01-01T00:00+08:00`),
  }
  // Period 1 has no entry and falls through to today, as does a value that isn't known.
  return begins[period] ?? today
}

function soldIn(period: string, visit: Visit) {
  const own = ownStore(visit) ?? refuse('您还不是商家')
  const from = beginOf(period, visit.now)
  // The first moment of the period counts as inside it, and refused services are left out. The
  // item's fields are spread last, so they win over fields of the same name in the order; the sums
  // and the ranking need its name, cents and off.
  return visit
    .of(cardOrders)
    .all.filter(
      ({ merchantId, paidAt, status }) =>
        merchantId === own.id && paidAt >= from && status !== ServiceOrderStatus.refused,
    )
    .map((order) => ({ ...order, ...orderedItem(order) }))
}

answer(cardRightsApi.getMerchantStatistics, ({ type }, visit) => {
  const sold = soldIn(type, visit)
  const cards = sold.filter((order) => order.type === OrderType.card)
  const services = sold.filter((order) => order.type === OrderType.service)
  // Sums what was paid after the discount: 10000 cents with 2000 off count as 8000. The result is
  // already text, so totals can't be added up from it.
  const amount = (orders: typeof sold) => priceText(sumOf(orders, ({ cents, off }) => cents - off))
  return {
    total_amount: amount(sold),
    main_card_total_amount: amount(cards),
    service_total_amount: amount(services),
    total_count: sold.length,
    main_card_count: cards.length,
    service_count: String(services.length),
  }
})

answer(cardRightsApi.getRankList, ({ type, data_type }, visit) => {
  // Counted by name, so two items that share a name share one place in the ranking.
  const times = new Map<string, number>()
  for (const order of soldIn(type, visit))
    if (order.type === Number(data_type)) times.set(order.name, (times.get(order.name) ?? 0) + 1)
  // Most sold first. The sort is stable and a Map keeps its order of insertion, so equal counts
  // stay in the order in which the names first turned up. Here total_amount is a number of orders,
  // not money.
  return [...times]
    .sort(([, one], [, other]) => other - one)
    .map(([name, total_amount]) => ({ name, total_amount }))
})
