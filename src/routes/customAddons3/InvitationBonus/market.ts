/*
 * Gives the market tab one list with two views, friends and orders, though each has its own call
 * and its own kind of row. The chosen filter sets `view`, `market` picks the call by it, and the
 * rows are turned into records before the list gets them.
 */
import { ledgerList } from '@/modules/ledger/defineLedger'
import type { RecordContent } from '@/modules/records/types'
import type { PageQuery } from '@/utils/api/records/page'
import { handleTime } from '@/utils/values/dates'
import { moneyText } from '@/utils/values/money'
import { invitationBonusApi, type ChildOrderRow, type InvitationUserData, type LowerUserRow } from './api'
import { memberHead } from './memberAssets'

type MarketView = 'friends' | 'orders'

const position = ({ user, rank, total_achievement }: LowerUserRow): RecordContent => ({
  ...memberHead(user),
  lines: { [`${rank ?? ''}号位市场业绩`]: total_achievement || 0 },
})

/**
 * The title here replaces the dash that `memberHead` gives for a missing user, so an extra line
 * says that there is no name.
 */
const order = ({ order_no, user, goods_name, pay_money, order_time }: ChildOrderRow): RecordContent => ({
  ...memberHead(user),
  title: `订单编号：${order_no || '--'}`,
  lines: {
    ...(!user && { 会员名称: '——' }),
    商品名称: goods_name || '-',
    实付金额: pay_money ? moneyText(pay_money) : '-',
    下单时间: handleTime(order_time) || '-',
  },
})

/** A member's market, by the positions that friends hold or by their orders. */
async function market({ view, ...page }: PageQuery & { view: MarketView }) {
  // `view` has been taken out of `page`, so it steers the choice here and isn't sent to the mall.
  if (view === 'friends') {
    // A reply without a list counts as an empty one; the counts beside it are passed on for
    // paging.
    const { list = [], ...counts } = await invitationBonusApi.getLowerUser(page)
    return { ...counts, list: list.map(position) }
  }
  const { list = [], ...counts } = await invitationBonusApi.getChildOrderLog(page)
  return { ...counts, list: list.map(order) }
}

const friendsView = { name: '我的好友', query: { view: 'friends' as const } }
const ordersView = { name: '市场业绩订单明细', query: { view: 'orders' as const } }

export const marketList = ledgerList({
  list: market,
  limit: 5,
  filters: ({ config }: Partial<InvitationUserData>) => {
    // The orders aren't offered before the mall has said that they may be seen.
    const showsOrders = config && !config.is_hidden_achievement
    return [
      { kind: 'choice', title: '推广市场', options: [friendsView, ...(showsOrders ? [ordersView] : [])] },
    ]
  },
  // `market` has already made records of the rows.
  row: (record) => record,
})
