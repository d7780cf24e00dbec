/*
 * Answers the calls of the scratch card game: its home page, a scratch, the lists of winners and
 * the redeeming of goods. `game` draws from `prizes` and keeps the draws, and the wallet takes the
 * price of a card and receives points or balance won. Goods are not handed over on the draw; the
 * member orders them later through the checkout calls at the end, which find the draw by its id.
 */
import { checkoutOf } from '@/modules/orderKinds'
import { scratchApi, ScratchPrizeType } from '@/routes/plugins3/Scratch/api'
import { addonCalls } from '@/utils/api/addons'
import { answer, refuse, type Visit } from '../../engine'
import { priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { catalogue } from '../../stock/goods/goods'
import { lottery, orderOfPrize } from '../../stock/campaigns/lotteries'
import { wallet } from '../../stock/money/wallet'
import { previewPrize, sendPrize } from '../prizes'

const folder = '/plugins3/Scratch'

sample(`${folder}/index`, {}, { title: '刮刮卡' })
sample(`${folder}/winRecord`)

/** `num`: points, or yuan. */
interface Prize {
  type: number
  num: number
  goodsId?: number
}

const { score, balance, goods, none } = ScratchPrizeType
const prizes: [Prize, ...Prize[]] = [
  { type: score, num: 50 },
  { type: none, num: 0 },
  { type: goods, num: 1, goodsId: 8 },
  { type: balance, num: 2 },
  { type: none, num: 0 },
]
/**
 * Blank cards stay among the possible draws but do not count as wins.
 */
const game = lottery(prizes, { seed: 1, wins: ({ type }) => type !== none })
const scoreForCard = 10

/**
 * Goods take their catalogue name; a type missing from the table, such as `none`, falls through to
 * the thank-you text.
 */
function named({ type, goodsId }: Prize, visit: Visit) {
  if (goodsId) return visit.of(catalogue).find(goodsId).name
  return { [score]: '积分', [balance]: '余额' }[type] ?? '谢谢参与'
}
const priceOf = ({ num, goodsId }: Prize, visit: Visit) =>
  priceText(goodsId ? visit.of(catalogue).find(goodsId).price : num * 100)

answer(scratchApi.home, (_, visit) => ({
  oppty: game.chances(visit),
  use_score: scoreForCard,
  user_score: visit.guest ? visit.of(wallet).holds(visit.guest.user_id, 'score') : 0,
  setting: {
    bg_color: '#c9302c',
    rule: '<p>一、每次刮奖消耗10积分，刮开涂层即可查看结果。</p><p>二、积分和余额即时到账；实物奖品请在中奖记录中兑换。</p>',
  },
}))

answer(scratchApi.scratch, (_, visit) => {
  const { user_id } = visit.user
  // Checked before the draw, so a member short of points does not use up a chance. The debit
  // follows the draw, so a draw that throws costs no points.
  if (visit.of(wallet).holds(user_id, 'score') < scoreForCard) refuse('积分不足')
  const prize = game.draw(visit)
  visit.of(wallet).debit(user_id, 'score', scoreForCard, '刮奖', { kind: 'exchange' })
  const { type, num, goodsId } = prize
  if (type === score) visit.of(wallet).credit(user_id, 'score', num, '刮奖奖励')
  // The wallet holds balance in hundredths, so a prize of 2 yuan is credited as 200; points go in
  // as they are.
  if (type === balance) visit.of(wallet).credit(user_id, 'balance', num * 100, '刮奖奖励')
  const icon = type === score ? 'score' : 'wallet'
  return {
    type,
    name: goodsId || type === none ? named(prize, visit) : `${num}${type === score ? '积分' : '元余额'}`,
    pic: goodsId ? visit.of(catalogue).find(goodsId).gallery[0] : `/static/icon/${icon}.svg`,
  }
})

answer(scratchApi.winners, (page, visit) =>
  paged(
    game.winners(visit).map(({ id, person, prize, time }) => ({
      id,
      // Some members have no name yet.
      nickname: id % 5 ? person.nickname : '',
      avatar_url: person.avatar_url,
      type: prize.type,
      name: named(prize, visit),
      num: prize.num,
      price: priceOf(prize, visit),
      raffled_at: timeText(time),
    })),
    page,
  ),
)

// A prize has status 2 once an order for it is found, and 1 until then.
answer(scratchApi.winnings, (page, visit) =>
  paged(
    game.own(visit).map((won) => ({
      id: won.id,
      type: won.prize.type,
      title: `${named(won.prize, visit)}奖励`,
      name: named(won.prize, visit),
      price: priceOf(won.prize, visit),
      status: orderOfPrize(won, visit) ? 2 : 1,
      goods_id: won.prize.goodsId,
      raffled_at: timeText(won.time),
    })),
    page,
  ),
)

// The preview and the submit below look up the same draw by `marketing_id`, so both work on the
// prize that was won.
answer(checkoutOf('Scratch').preview, (request, visit) =>
  previewPrize(game.find(visit, request.data.marketing_id), request, visit),
)
answer(addonCalls.scratch.orderSubmit, (order, visit) =>
  sendPrize(game.find(visit, order.marketing_id), order, visit),
)
