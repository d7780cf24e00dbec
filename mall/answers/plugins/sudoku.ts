/*
 * Answers the calls of the prize draw: the board, drawing, the lists of winners and of the
 * member's own winnings, and the preview and exchange of goods. `game` is built from the prizes
 * below and gives the chances, draws and wins, while `shown` turns a prize into what the page
 * displays. Points and balance are credited at once on drawing; goods take a second step, in which
 * `sendPrize` works on a win found through `game.find`.
 */
import { sudokuApi, SudokuPrizeType } from '@/routes/plugins/sudoku/api'
import { answer, type Visit } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { catalogue } from '../../stock/goods/goods'
import { lottery, orderOfPrize } from '../../stock/campaigns/lotteries'
import { wallet } from '../../stock/money/wallet'
import { previewPrize, sendPrize } from '../prizes'

const folder = '/plugins/sudoku'

sample(`${folder}/index`, {}, { title: '九宫格抽奖' })
sample(`${folder}/winRecord`)
// The second prize that the shopper has won.
sample(`${folder}/exchangeGood`, { id: 2 })

/** `num`: points, or yuan. */
interface Prize {
  id: number
  type: number
  num: number
  /**
   * Set for prizes that are goods; `shown` and the winnings use its presence, not `type`, to look
   * in the catalogue.
   */
  goodsId?: number
}

const { score, balance, goods, none } = SudokuPrizeType
const prizes: [Prize, ...Prize[]] = [
  { id: 1, type: score, num: 88 },
  { id: 2, type: none, num: 0 },
  { id: 3, type: goods, num: 1, goodsId: 9 },
  { id: 4, type: balance, num: 1 },
  { id: 5, type: score, num: 18 },
  { id: 6, type: none, num: 0 },
  { id: 7, type: goods, num: 1, goodsId: 6 },
  { id: 8, type: balance, num: 5 },
]
/**
 * Type `none` is on the board and can be drawn, but does not count as a win.
 */
const game = lottery(prizes, { seed: 1, wins: ({ type }) => type !== none })

function shown({ id, type, num, goodsId }: Prize, visit: Visit) {
  // Goods take their name and picture from the catalogue. Other prizes take the name from `names`
  // and an icon by type: prize 4 reads '1元余额' with the wallet, and `none` falls back to the leaf.
  const won = goodsId ? visit.of(catalogue).find(goodsId) : undefined
  const names: Record<number, string> = {
    [score]: `${num}积分`,
    [balance]: `${num}元余额`,
    [none]: '谢谢参与',
  }
  const icon = { [score]: 'score', [balance]: 'wallet' }[type] ?? 'leaf'
  return {
    id,
    type,
    name: won?.name ?? names[type] ?? '',
    pic_url: won?.gallery[0] ?? `/static/icon/${icon}.svg`,
  }
}

answer(sudokuApi.home, (_, visit) => ({
  count: game.chances(visit),
  list: prizes.map((prize) => shown(prize, visit)),
  is_show: 1,
  setting: {
    rule_explain: [
      '<p>一、每位会员有五次抽奖机会，点击“抽奖”即可参与。</p>',
      '<p>二、积分和余额即时到账；实物奖品请在中奖记录中填写收货地址，运费由中奖者承担。</p>',
    ].join(''),
  },
}))

answer(sudokuApi.draw, (_, visit) => {
  const prize = game.draw(visit)
  const { user_id } = visit.user
  if (prize.type === score) visit.of(wallet).credit(user_id, 'score', prize.num, '抽奖奖励')
  // `num` is in yuan while the wallet is credited in cents, so prize 8 adds 500. Points go in as
  // they are. Goods and `none` match neither line and credit nothing here.
  if (prize.type === balance) visit.of(wallet).credit(user_id, 'balance', prize.num * 100, '抽奖奖励')
  return shown(prize, visit)
})

answer(sudokuApi.winners, (page, visit) =>
  paged(
    game.winners(visit).map(({ id, person, prize, time }) => ({
      id,
      user: person,
      prize_name: shown(prize, visit).name,
      created_at: Math.floor(time / 1000),
    })),
    page,
  ),
)

answer(sudokuApi.winnings, (page, visit) =>
  paged(
    game.own(visit).map((won) => {
      const { goodsId, type, num } = won.prize
      // A win may have no order yet; then `order_id` is undefined and the status 0. An order alone
      // is not enough for status 1: it must be paid.
      const order = orderOfPrize(won, visit)
      return {
        id: won.id,
        type,
        name: shown(won.prize, visit).name,
        num,
        goods: goodsId ? { price: priceText(visit.of(catalogue).find(goodsId).price) } : null,
        status: order?.paidAt ? 1 : 0,
        order_id: order?.id,
        created_at: Math.floor(won.time / 1000),
      }
    }),
    page,
  ),
)

// `marketing` has to follow the spread to blank out what `previewPrize` returns.
answer(sudokuApi.preview, (request, visit) => ({
  ...previewPrize(game.find(visit, request.data.prize_id), request, visit),
  // The freight is all there is to pay.
  marketing: undefined,
}))
// Looks the win up by the same `prize_id` as the preview, within the current visit, before
// anything is sent.
answer(sudokuApi.exchange, ({ data }, visit) => sendPrize(game.find(visit, data.prize_id), data, visit))
