/*
 * Answers the calls of the queue wheel: its prizes, a turn, the past winners and the points
 * account it pays into. Draws and winners come from `wheel`, while the points sit in the wallet
 * under 'queueLine' and are reached through `scores`. Amounts are held in hundredths and converted
 * in the replies.
 */
import { queueLineApi, type TurntablePrize } from '@/routes/plugins3/PublicLine/QueueLine/api'
import { answer, slice, type Visit } from '../../engine'
import { dayMs, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { lottery } from '../../stock/campaigns/lotteries'
import { demoPeople, friends } from '../../stock/people/people'
import { sumOf } from '../../stock/people/teamOrders'
import { wallet } from '../../stock/money/wallet'

const folder = '/plugins3/PublicLine/QueueLine'
sample(`${folder}/index`, {}, { title: '公排转盘' })
sample(`${folder}/IntegralList`)

/** What a turn pays, in hundredths of a point. */
const paidCents = 800

/** The front of the line, with the shopper in it. */
const waiting: [TurntablePrize, ...TurntablePrize[]] = [
  { id: demoPeople.shopper.user_id, name: '林小满', img: '/static/avatar/101.svg', is_order: 1 },
  ...friends.map(({ id, nickname: name, avatar_url: img }) => ({ id, name, img })),
]
/**
 * The prizes are the people in line, and `wins` accepts each of them, so no turn ends on a blank.
 */
const wheel = lottery(waiting, { seed: 3, wins: () => true })

/** The account with what the line has paid; half of it can be withdrawn, the rest is released bit by bit. */
const scores = slice((mall) => {
  // Adds the sample entries to the wallet and returns that same wallet. Reading through `scores`
  // instead of `wallet` is what makes sure they are there.
  const accounts = mall.of(wallet)
  const { user_id } = demoPeople.shopper
  // Three credits of 800 less the debit of 500 below leave 1900 hundredths.
  for (const days of [40, 26, 12])
    accounts.credit(user_id, 'queueLine', paidCents, '公排出局奖励', { time: mall.now() - days * dayMs })
  accounts.debit(user_id, 'queueLine', 500, '积分提现', { time: mall.now() - 5 * dayMs })
  return accounts
})
const entriesOf = (visit: Visit) => visit.of(scores).entries(visit.user.user_id, 'queueLine')

answer(queueLineApi.wheel, (_, visit) => ({
  count: wheel.chances(visit),
  amount: priceText(paidCents),
  prizeList: waiting,
  rules: [
    '<p>一、每位会员有五次转盘机会，点击指针即可转动。</p>',
    '<p>二、指针停在谁的位置，谁就获得本次积分；标有积分的会员已满足出局条件。</p>',
  ].join(''),
}))

answer(queueLineApi.turn, (_, visit) => {
  const drawn = wheel.draw(visit)
  const isSelf = drawn.id === visit.user.user_id
  // Points are booked only when the pointer stops at the member who turned; for others the reply
  // just names the winner.
  if (isSelf) visit.of(scores).credit(drawn.id, 'queueLine', paidCents, '公排转盘奖励')
  return { ...drawn, amount: priceText(paidCents), is_self: isSelf ? 1 : 0 }
})

answer(queueLineApi.paid, (page, visit) =>
  paged(
    wheel.winners(visit).map(({ id, prize, time }) => ({
      id,
      user: { nickname: prize.name, avatar_url: prize.img },
      amount: priceText(paidCents),
      created_at: timeText(time).slice(5, 16),
    })),
    page,
  ),
)

answer(queueLineApi.score, (_, visit) => {
  const held = sumOf(entriesOf(visit), ({ amount }) => amount)
  // Rounding down one part and subtracting it keeps the sum exact: 1901 splits into 950 and 951.
  const released = Math.floor(held / 2)
  return { cash_score: priceText(held - released), release_score: priceText(released) }
})

answer(queueLineApi.scoreLog, (page, visit) =>
  paged(
    entriesOf(visit).map(({ time, reason, amount }) => ({
      created_at: timeText(time),
      desc: reason,
      change_type: amount > 0 ? 'add' : 'sub',
      change_num: Math.abs(amount) / 100,
    })),
    page,
  ),
)
