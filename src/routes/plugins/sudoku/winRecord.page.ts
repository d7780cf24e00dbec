/*
 * Lists the prizes a person has won, ten at a time. Goods get a link that depends on whether they
 * have been claimed, while other prizes just show their type and how much was won.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import type { RecordContent } from '@/modules/records/types'
import { formatAddress } from '@/platform/pages'
import { handleTime } from '@/utils/values/dates'
import { sudokuApi, SudokuPrizeType, type SudokuWinning } from './api'
import { prizeTypeName } from './prizeNames'

/** A goods is sent once its winner has said where to. */
function goodsPrize({ id, name = '', goods, status, order_id = 0 }: SudokuWinning): RecordContent {
  const title = `您已刮中${name}奖励`
  const amount = { text: `价值${goods?.price ?? 0}元` }
  // Status 0 leads to the page that asks for the address; any other status leads to the order by
  // which the goods is sent.
  if (status === 0) {
    const opens = formatAddress({ route: '/plugins/sudoku/exchangeGood', query: { id } })
    return {
      title,
      amount,
      note: '请及时输入您的收货地址，兑换奖品',
      actions: [{ name: '立即兑换', opens }],
    }
  }
  const opens = formatAddress({ route: '/plugins/pages/order/detail', query: { id: order_id } })
  return { title, amount, actions: [{ name: '已兑换', opens }] }
}

export default defineLedger({
  title: '我的奖品',
  list: sudokuApi.winnings,
  limit: 10,
  reload: 'list',
  emptyText: '暂无中奖记录',
  // Goods show their own name and price; the rest are named by type, so a coupon with `num` 2
  // reads "+2" and one without `num` reads "+0".
  row: (winning) => ({
    ...(winning.type === SudokuPrizeType.goods
      ? goodsPrize(winning)
      : {
          title: `您已刮中${prizeTypeName(winning.type)}奖励`,
          amount: { text: `+${winning.num ?? 0}`, tone: 'good' },
        }),
    time: handleTime(winning.created_at),
  }),
})
