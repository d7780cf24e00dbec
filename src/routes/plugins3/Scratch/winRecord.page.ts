/*
 * Lists what the member has won with scratch cards. `winnings` takes the blanks out of the
 * server's pages, `content` words each prize by its type, and `exchange` adds the button with
 * which goods are claimed through an order.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import type { Action, RecordContent } from '@/modules/records/types'
import { toast } from '@/platform/toast'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { submitAddress } from '@/utils/mall/submitAddress'
import { scratchApi, ScratchPrizeType, type ScratchWinning } from './api'

const exchanged = 2
const { coupon, chance, goods, none } = ScratchPrizeType

/**
 * A goods with status 2 only shows a message when tapped. Any other status opens the order form
 * for one piece.
 */
function exchange({ id, status, goods_id = 0, attr_id }: ScratchWinning): Action {
  if (status === exchanged) return { name: '已兑换', run: () => toast('奖品已兑换，请在我的订单中查看') }
  // The order names the card that it is for.
  const order = { goods_id, attr_id, num: 1, marketing_id: id }
  const opens = submitAddress({ type: 'buy_now', order, goodsIds: [goods_id], key: 'Scratch' })
  return { name: '立即兑换', opens }
}

/**
 * Goods are handled first, as they alone have an action. A coupon shows its value in yuan.
 */
function content(winning: ScratchWinning): RecordContent {
  const { type, title, name = '', price = 0 } = winning
  if (type === goods)
    return {
      title: `您已刮中${name}奖品奖励`,
      amount: { text: `价值${price}元` },
      note: '请及时输入您的收货地址，兑换奖品',
      actions: [exchange(winning)],
    }
  if (type === coupon) return { title, amount: { text: `价值${price}元` } }
  // For a chance the gain stands in `name`, for the remaining types in `price`: a price of 5 reads
  // '+5'.
  return { title, amount: { text: `+${type === chance ? name : price}`, tone: 'good' } }
}

/** Cards without a prize are kept by the server, too. */
async function winnings({ page = 1, limit }: PageQuery): Promise<PageList<ScratchWinning>> {
  const reply = await scratchApi.winnings({ page, limit })
  // Filtering comes after paging, so a page may hold fewer rows than `limit`, or none.
  const list = reply.list.filter(({ type }) => type !== none)
  // Somebody's last cards may all have been without: a first page without rows would end the list.
  const goesOn = !list.length && page < (reply.page_count ?? 0)
  // If page 1 of 3 holds only blanks, page 2 is asked for, and so on until rows turn up or the
  // last page is reached. A missing `page_count` counts as 0 and stops the search at once.
  return goesOn ? winnings({ page: page + 1, limit }) : { ...reply, list }
}

export default defineLedger({
  title: '中奖记录',
  list: winnings,
  limit: 10,
  // Names a row by the id of its winning, the same id that goes into the order as `marketing_id`.
  key: ({ id }) => id,
  reload: 'list',
  emptyText: '暂无中奖记录哦~',
  row: (winning) => ({ ...content(winning), time: winning.raffled_at }),
})
