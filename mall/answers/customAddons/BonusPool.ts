/*
 * Answers the pages of a profit-sharing scheme whose pools pay members in two side currencies,
 * drip and bottle. Dividends are not stored here but derived on each call from gift entries in the
 * member's side accounts, with the team's latest week added as a waiting one. Paid orders give the
 * quota against which some of the pools pay. The totals, pool pages and lists all build on these
 * two derivations, so a change in either shows up everywhere.
 */
import { bonusCapitalApi, bonusPoolApi } from '@/routes/customAddons/BonusPool/api'
import { pools } from '@/routes/customAddons/BonusPool/pools'
import { answer, refuse, type Visit } from '../../engine'
import { nearestFirst } from '../../engine/distance'
import { dayMs, dayText, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { orders } from '../../stock/orders/orders'
import { memberLevels } from '../../stock/people/people'
import { ownEntries, sideAccounts, sideWallet } from '../../stock/money/sideAccounts'
import { storeRow } from '../../stock/shops/storeReplies'
import { isOpen, openingHours, stores } from '../../stock/shops/stores'
import { perCent, sumOf, teamWeeksOf } from '../../stock/people/teamOrders'
import { logRow } from '../assets'

sample('/customAddons/BonusPool/index', {}, { title: '分红池' })
for (const { type } of pools) sample('/customAddons/BonusPool/pond', { type })
for (const type of ['drip', 'bottle'] as const) {
  sample('/customAddons/BonusPool/currency', { type }, { title: `我的${sideAccounts[type]}` })
}

/** In cents, for one unit; the first is what a unit brings as balance. */
const prices = { drip: 10, bottle: 200 }

/**
 * One payment from a pool. Amounts of drip and bottle are in hundredths of a unit, and the time is
 * in milliseconds.
 */
interface Dividend {
  pool: number
  drip: number
  bottle: number
  at: number
  isSettled: boolean
  source: string
}

/**
 * In cents. The division by 100 undoes the hundredths: 1000 drip, or 10 units at 10 cents, make
 * 100, and 500 bottle, or 5 units at 200 cents, make 1000, together 1100.
 */
const worth = ({ drip, bottle }: Dividend) => Math.round((drip * prices.drip + bottle * prices.bottle) / 100)

/** What has come into the member's accounts from the pools in turn, after what the running week will bring. */
function dividendsOf(visit: Visit): Dividend[] {
  const received = (account: 'drip' | 'bottle') =>
    ownEntries(account, visit).filter(({ kind }) => kind === 'gift')
  const bottles = received('bottle')
  // Drip and bottle gifts are paired by position, so both accounts need the same order; a drip
  // without a partner gets 0 bottle. The pools go 1, 2, 3 and then 1 again, which leaves pool 4
  // without dividends.
  const paid = received('drip').map(({ amount, time }, index) => ({
    pool: (index % 3) + 1,
    drip: amount,
    bottle: bottles[index]?.amount ?? 0,
    at: time,
    isSettled: true,
    source: `${timeText(time).slice(0, 7)} 商城营业额`,
  }))
  const [week] = teamWeeksOf(visit)
  // Without a team week nothing is waiting, and only the paid ones remain.
  if (!week) return paid
  const { cents, startsAt } = week
  const waiting = { drip: perCent(cents, 10), bottle: perCent(cents, 1), at: startsAt, isSettled: false }
  // The waiting dividend stands first, belongs to pool 1 and is left out of totals until it is
  // settled.
  return [{ pool: 1, source: '本周商城营业额', ...waiting }, ...paid]
}

/** All members together have received many times as much as one. */
const members = 36

function shareOf(visit: Visit, pool: number) {
  // The total is scaled up to all members, while drip and bottle stay the visitor's own share.
  const paid = dividendsOf(visit).filter((dividend) => dividend.pool === pool && dividend.isSettled)
  return {
    total_num: priceText(sumOf(paid, worth) * members),
    drip: priceText(sumOf(paid, ({ drip }) => drip)),
    bottle: priceText(sumOf(paid, ({ bottle }) => bottle)),
  }
}

/** A paid purchase lets the pools pay as much as it has cost, once nothing can come back. */
const quotasOf = (visit: Visit) =>
  visit
    .of(orders)
    .paidBy(visit.user.user_id)
    .filter(({ cancelledAt }) => !cancelledAt)
    .map(({ no, price, paidAt }) => ({
      no,
      lines: price.lines,
      cents: price.total,
      paidAt,
      isSettled: visit.now > paidAt + 7 * dayMs,
    }))

/**
 * The next settlement is counted from now, so it stays three days ahead on each visit.
 */
const config = ({ now }: Visit) => ({
  is_enable: 1,
  show_total_price: 1,
  settlement_time: dayText(now + 3 * dayMs),
  drip_name: sideAccounts.drip,
  bottle_name: sideAccounts.bottle,
  drip_price: priceText(prices.drip),
  bottle_price: priceText(prices.bottle),
  is_trans_balance: 1,
  is_trans_bottle: 1,
})

answer(bonusCapitalApi.info, (_, visit) => {
  const { user_id } = visit.user
  const paid = dividendsOf(visit).filter(({ isSettled }) => isSettled)
  // Only pools 1 and 2 use up the quota; what pool 3 pays is not held against it.
  const capped = paid.filter(({ pool }) => pool < 3)
  // The order of true and false decides which sum is which: settled first, then frozen.
  const [settled, frozen] = [true, false].map((isSettled) =>
    sumOf(
      quotasOf(visit).filter((quota) => quota.isSettled === isSettled),
      ({ cents }) => cents,
    ),
  )
  // Taken by position, so the order of pools must match these four names.
  const [consumption, identity_boss, store, operation] = pools.map(({ type }) => shareOf(visit, type))
  // The quota left is what settled purchases allow minus what the capped pools have paid, and
  // never below zero: 10000 cents allowed and 12000 paid give 0. Frozen purchases don't count yet.
  return {
    config: config(visit),
    capital: {
      total_drip: priceText(sumOf(paid, ({ drip }) => drip)),
      total_bottle: priceText(sumOf(paid, ({ bottle }) => bottle)),
      total_num: priceText(sumOf(paid, worth)),
      frozen_quota: priceText(frozen ?? 0),
      total_quota: priceText(settled ?? 0),
      quota: priceText(Math.max(0, (settled ?? 0) - sumOf(capped, worth))),
      drip: priceText(visit.of(sideWallet).holds(user_id, 'drip')),
      bottle: priceText(visit.of(sideWallet).holds(user_id, 'bottle')),
    },
    consumption,
    identity_boss,
    store,
    operation,
  }
})

/**
 * Without a pool the rows of all pools are listed, the waiting one included.
 */
const dividendRows = (visit: Visit, pool?: number) =>
  dividendsOf(visit)
    .filter((dividend) => !pool || dividend.pool === pool)
    .map(({ drip, bottle, at, isSettled, source }) => ({
      status: Number(isSettled),
      drip: priceText(drip),
      bottle: priceText(bottle),
      settlement_num_text: source,
      created_at: timeText(at),
    }))

answer(bonusPoolApi.dividends, (page, visit) => paged(dividendRows(visit), page))
answer(bonusPoolApi.poolDividends, ({ type, ...page }, visit) => paged(dividendRows(visit, type), page))

answer(bonusPoolApi.quotas, (page, visit) =>
  paged(
    quotasOf(visit).map(({ no, lines, cents, paidAt, isSettled }) => ({
      goods_name: lines.map(({ name }) => name).join('、'),
      status: Number(isSettled),
      goods_num: sumOf(lines, ({ count }) => count),
      num: priceText(cents),
      created_at: Math.floor(paidAt / 1000),
      order_no: no,
    })),
    page,
  ),
)

/**
 * The keys also decide which pools can be opened, as the pool call refuses a type that has no text
 * here.
 */
const explanations: Record<number, string> = {
  1: '购买指定商品即可进入消费股东池，按剩余额度参与每期分红。',
  2: '达到股东等级即可进入身份股东池，等级越高分红比例越高。',
  3: '名下门店每期有营业额，即可参与B端店池分红。',
  4: '运营方分红池由商城邀请加入。',
}

answer(bonusPoolApi.pool, ({ type: asked }, visit) => {
  const type = asked
  const level = { name: memberLevels[visit.user.level].name }
  // Only pools 2 and 4 list levels, starting with the visitor's own; the others answer an empty
  // list.
  return {
    config: config(visit),
    pool: shareOf(visit, type),
    levels: { 2: [level, { name: '创始股东' }], 4: [level] }[type] ?? [],
    explain: explanations[type] ?? refuse('分红池不存在'),
  }
})

answer(bonusCapitalApi.log, ({ type, ...page }, visit) =>
  paged(
    ownEntries(type, visit).map((entry) => {
      // Direction and amounts come from the same row as the assets log, and only the wording
      // around them is made here.
      const { change_type, change_num, current_num } = logRow(type, entry)
      return {
        capital_type_str: entry.reason,
        change_type,
        change_num,
        created_at: timeText(entry.time),
        desc: `变动后剩余${current_num}`,
      }
    }),
    page,
  ),
)

answer(bonusCapitalApi.stores, ({ longitude, latitude, ...page }, visit) => {
  const from = { longitude, latitude }
  // Stores are ordered by distance before paging, so the first page holds the nearest. The opening
  // hours are the same for each store, while shop_status is worked out per store.
  return paged(
    nearestFirst(visit.of(stores), from).map(({ one: store }) => {
      const { id, logo_img, store_name, distance, address } = storeRow(store, from, visit)
      const shop_status = isOpen(store) ? 1 : 0
      return { id, logo_img, store_name, distance, address, shop_status, ...openingHours }
    }),
    page,
  )
})
