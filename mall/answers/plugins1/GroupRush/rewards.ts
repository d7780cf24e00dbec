/*
 * Handles what follows a successful group: draws and the claiming of prizes, the weekly bonus
 * pool, and shares with their dividends. Draws are derived from the visitor's succeeded orders in
 * rushOrders, and only the claims are remembered. Shares are an account in the wallet, reached
 * through the shares slice so that the seeded ones are there. Dividends are worked out from the
 * entries of that account on each call, and the earnings list joins them with the balance spent on
 * shares.
 */
import { groupRushApi, RewardType } from '@/routes/plugins1/GroupRush/api'
import { GroupStatus } from '@/utils/api/records/groupOrder'
import { answer, refuse, slice, type Visit } from '../../../engine'
import { dayMs, priceText, readCents, timeText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { addresses, receiverOf } from '../../../stock/people/addresses'
import { demoPeople } from '../../../stock/people/people'
import { wallet } from '../../../stock/money/wallet'
import { activityOf, orderReply, rushOrders } from './orders'

/**
 * Ids of orders whose prize has been claimed: reward_create adds to it, draws reads it.
 */
const claimed = slice(() => new Set<number>())

/**
 * An order gets its reward by id % 3, so it keeps the same one on each call: 813 gives 0, money,
 * and 814 gives 1, goods. Adding or moving an entry deals the rewards out anew.
 */
const rewards = [
  { reward_type: RewardType.money, reward_name: '现金红包', text: '红包已发放到账户余额' },
  { reward_type: RewardType.goods, reward_name: '拼中商品', text: '恭喜您，商品免费送出' },
  { reward_type: RewardType.score, reward_name: '积分奖励', text: '积分已发放到账户' },
]

answer(groupRushApi.draws, ({ order_id, ...page }, visit) => {
  const book = visit.of(rushOrders)
  // Without an order_id all succeeded orders of the visitor are listed.
  const drawn = book
    .ofUser(visit.user.user_id)
    .filter((order) => book.statusOf(order) === GroupStatus.succeeded)
    .filter(({ id }) => !order_id || id === Number(order_id))
  const rows = drawn.flatMap((order) => {
    const {
      id,
      group_status_text,
      order_no,
      goods,
      updated_at,
      total_pay_price,
      num = 1,
    } = orderReply(order, visit)
    const reward = rewards[id % rewards.length]
    // An empty array makes flatMap drop the order, so an order without goods has no row.
    if (!reward || !goods) return []
    // Money is left out on purpose of the look-up: it takes the fallback of 5.00 below.
    const values: Record<number, string> = { [RewardType.goods]: goods.goods_name, [RewardType.score]: '88' }
    // Only goods have to be claimed, so is_receive is 0 just for goods not yet in claimed; money
    // and points count as received from the start.
    return [
      {
        created_at: String(updated_at),
        group_status_text,
        groupOrder: {
          id,
          activity_id: activityOf(order, visit),
          order_no,
          goods: { cover_pic: goods.cover_pic, goods_name: goods.goods_name },
          price: total_pay_price,
          num,
        },
        ...reward,
        reward_value: values[reward.reward_type] ?? '5.00',
        is_receive: reward.reward_type === RewardType.goods && !visit.of(claimed).has(id) ? 0 : 1,
      },
    ]
  })
  return paged(rows, page)
})

answer(groupRushApi.reward_Order_preview, ({ id, address_id }, visit) => {
  const { goods, num = 1 } = orderReply(visit.of(rushOrders).own(visit, id), visit)
  const book = visit.of(addresses).of(visit.user.user_id)
  // An unknown or missing address_id falls back to the first address in the book, and an empty
  // book gives address_info null.
  const address = book.find((one) => one.id === Number(address_id)) ?? book[0]
  // The blank fields stand before the spread, so they show only when the order has no goods; num
  // stands after it, so the order's own count wins.
  return {
    goods: { cover_pic: '', goods_name: '', price: '0', ...goods, num },
    address_info: address ? receiverOf(address) : null,
    marketing: { deduct: { shipping_fee: { money: '0.00' } } },
  }
})

answer(groupRushApi.reward_create, ({ id, address_id }, visit) => {
  const order = visit.of(rushOrders).own(visit, id)
  visit.of(addresses).find(visit.user.user_id, address_id)
  // The check comes before the mark, so a second claim for the same order is refused.
  if (visit.of(claimed).has(order.id)) refuse('奖品已领取')
  visit.of(claimed).add(order.id)
  visit.msg = '领取成功，商品将尽快寄出'
  return {}
})

const weeksAgo = (weeks: number, { now }: Visit) => timeText(now - weeks * 7 * dayMs)

answer(groupRushApi.bonusPools_list, (page, visit) => {
  // Each week back pays 650 cents less: 32,000 for this week, 32,000 - 23 * 650 = 17,050 for the
  // oldest, so no amount drops below zero.
  const rows = Array.from({ length: 24 }, (_, index) => ({
    desc: `${weeksAgo(index, visit).slice(0, 10)} 奖金池分红`,
    change_num: priceText(32_000 - index * 650),
  }))
  // The sum runs over all 24 weeks, not just the page: 768,000 - 179,400 = 588,600 cents. It reads
  // the price texts back as numbers, so they must stay plain decimals.
  return {
    top: {
      have_num: priceText(rows.reduce((sum, { change_num }) => sum + Number(change_num) * 100, 0)),
      statut_text: '本期进行中，周日24点结算',
      rules: '<p>每笔拼团订单的5%进入奖金池，每周日由当周拼中的用户平分，奖金发放到账户余额。</p>',
    },
    list: paged(rows, page),
  }
})

/** Shares are held in hundredths. */
const shareAccount = 'group_rush_share'
const shares = slice((mall) => {
  const seeded = mall.of(wallet)
  const { user_id } = demoPeople.shopper
  // Oldest first, so the entries are written in order of time. The number also sets the amount: 9,
  // 4 and 2 shares, 15 in all.
  for (const weeks of [9, 4, 2]) {
    const time = mall.now() - weeks * 7 * dayMs
    seeded.credit(user_id, shareAccount, weeks * 100, '拼团奖励', { kind: 'reward', time })
  }
  return seeded
})
const sharesOf = (visit: Visit) => visit.of(shares).holds(visit.user.user_id, shareAccount) / 100

/**
 * Caps the dividends counted for a share entry and sets how many weeks dividendsOf looks back.
 */
const periods = 12

answer(groupRushApi.shares, (page, visit) => {
  const records = visit.of(shares).entries(visit.user.user_id, shareAccount)
  return {
    shares_have_num: sharesOf(visit),
    ...paged(
      records.map(({ id, amount, time, reason }) => {
        // Whole weeks since the shares were credited, at most 12: after 30 days it is 4, after 15
        // weeks 12.
        const paid = Math.min(periods, Math.floor((visit.now - time) / (7 * dayMs)))
        return {
          code: `GQ${id}`,
          share_num: amount / 100,
          create_at: timeText(time),
          desc: reason,
          get_dividend_period: paid,
          dividend_period: periods,
          bonus_period: paid,
        }
      }),
      page,
    ),
  }
})

/** In cents and in points. */
const sharePrice = { balance: 1000, score: 100 }

// The balance price is kept in cents and sent in yuan, 1000 / 100 = 10, while the price in points
// goes out unchanged.
answer(groupRushApi.shareExchange, (_, visit) => {
  const held = (account: string) => visit.of(wallet).holds(visit.user.user_id, account)
  return {
    have_shares_num: sharesOf(visit),
    methods: [
      { id: 'balance', label: '余额', value: priceText(held('balance')), price: sharePrice.balance / 100 },
      { id: 'score', label: '积分', value: held('score'), price: sharePrice.score },
    ],
  }
})

answer(groupRushApi.exchangeShares, ({ num, payment_type }, visit) => {
  const { user_id } = visit.user
  // Any payment type other than 'score' is paid from the balance.
  const account = payment_type === 'score' ? 'score' : 'balance'
  if (!(Number(num) > 0)) refuse('请输入股份')
  // Rounded up, so a fraction is not given away: 0.255 shares at 100 points cost 25.5, hence 26.
  // The reason is what the earnings list searches for.
  visit.of(wallet).debit(user_id, account, Math.ceil(Number(num) * sharePrice[account]), '兑换股份')
  // readCents serves here to turn shares into hundredths: 2.5 becomes 250.
  visit.of(shares).credit(user_id, shareAccount, readCents(num), '兑换')
  visit.msg = '兑换成功'
  return null
})

/** Each week a tenth of a yuan for a share. */
function dividendsOf(visit: Visit) {
  const records = visit.of(shares).entries(visit.user.user_id, shareAccount)
  // Week 0 is the latest and has the highest number, 12; week 11 is period 1. Weeks in which no
  // shares were held are dropped at the end.
  return Array.from({ length: periods }, (_, week) => {
    const at = visit.now - week * 7 * dayMs
    // Counts only shares credited before that week's moment. With the seeds alone, week 3 sees 9 +
    // 4 = 13 shares, 1,300 hundredths, and 1,300 / 10 = 130 cents.
    const held = records.filter(({ time }) => time < at).reduce((sum, { amount }) => sum + amount, 0)
    return { created_at: timeText(at), desc: `第${periods - week}期股份分红`, cents: held / 10 }
  }).filter(({ cents }) => cents)
}

answer(groupRushApi.dividends, (page, visit) => {
  // Kept whole because the total covers all periods, while only the rows are paged.
  const all = dividendsOf(visit)
  return {
    shares_have_num: priceText(all.reduce((sum, { cents }) => sum + cents, 0)),
    ...paged(
      all.map(({ cents, ...row }) => ({ ...row, bonus_money: priceText(cents) })),
      page,
    ),
  }
})

answer(groupRushApi.earnings, (page, visit) => {
  const paidIn = dividendsOf(visit).map(({ cents, ...row }) => ({
    ...row,
    change_type: 'add',
    change_num: priceText(cents),
  }))
  // Shares bought with points do not appear, as they leave the score account. A debit is negative,
  // so its sign is turned for display.
  const spent = visit
    .of(wallet)
    .entries(visit.user.user_id, 'balance')
    .filter(({ reason }) => reason === '兑换股份')
    .map(({ time, reason, amount }) => ({
      created_at: timeText(time),
      desc: reason,
      change_type: 'sub',
      change_num: priceText(-amount),
    }))
  return paged([...spent, ...paidIn], page)
})
