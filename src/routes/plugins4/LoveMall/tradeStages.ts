import type { Tone } from '@/modules/records/types'
import type { CentreTradeOrder, TradeOrder } from './trades'

/** How a trade stands for each side. Sales and purchases are filtered by the same numbers; 0 asks for all. */
export const SellerStatus = { selling: 1, reviewing: 2, done: 3, closed: 4, refused: 5 } as const
export const BuyerStatus = { unpaid: 1, reviewing: 2, lapsed: 3, done: 4, refused: 5 } as const
/** Of a trade at a centre. */
export const tradeCancelled = 10

export const saleFilters = ['全部', '售卖中', '待审核', '已完成', '已关闭']
export const purchaseFilters = ['全部', '待支付', '审核中', '已超时', '已完成']

/** The tabs of a list, each with what it sends. */
export const filterTabs = <Query>(names: readonly string[], query: (status: number) => Query) =>
  names.map((name, status) => ({ name, query: query(status) }))

export type TradeStage = 'open' | 'reviewing' | 'done' | 'closed' | 'refused' | 'cancelled'
type Standing = Pick<TradeOrder, 'seller_order_status' | 'buyer_order_status'> &
  Partial<Pick<CentreTradeOrder, 'order_status'>>

const saleStages: Record<number, TradeStage> = {
  [BuyerStatus.unpaid]: 'open',
  [BuyerStatus.reviewing]: 'reviewing',
  [BuyerStatus.lapsed]: 'closed',
  [BuyerStatus.refused]: 'refused',
}
const purchaseStages: Record<number, TradeStage> = {
  [SellerStatus.done]: 'done',
  [SellerStatus.refused]: 'refused',
}

/** How far a trade has come for who asks. It follows from the states of both sides; nothing where these don't fit. */
export function stageOf(trade: Standing, isSale: boolean): TradeStage | undefined {
  const { seller_order_status: seller, buyer_order_status: buyer } = trade
  if (isSale) {
    const isDone = buyer === BuyerStatus.done && seller === SellerStatus.done
    return isDone ? 'done' : saleStages[buyer]
  }
  if (trade.order_status === tradeCancelled) return 'cancelled'
  if (buyer === BuyerStatus.unpaid) return 'open'
  if (buyer === BuyerStatus.lapsed) return 'closed'
  const isReviewed = buyer === BuyerStatus.reviewing && seller === SellerStatus.reviewing
  return isReviewed ? 'reviewing' : purchaseStages[seller]
}

/** Until the seller has agreed a buyer can send pictures of the payment, also after a refusal. */
export const takesProof = (stage?: TradeStage) =>
  stage === 'open' || stage === 'reviewing' || stage === 'refused'

const words: Record<TradeStage, [sale: string, purchase: string, tone: Tone]> = {
  open: ['售卖中', '待支付', 'waiting'],
  reviewing: ['待审核', '审核中', 'waiting'],
  done: ['已完成', '已完成', 'good'],
  closed: ['已关闭', '已超时', 'over'],
  refused: ['已驳回', '已驳回', 'bad'],
  cancelled: ['已取消', '已取消', 'over'],
}

export function stageState(stage: TradeStage | undefined, isSale: boolean) {
  if (!stage) return { text: '' }
  const [sale, purchase, tone] = words[stage]
  return { text: isSale ? sale : purchase, tone }
}
