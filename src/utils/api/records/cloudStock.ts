import type { Moment } from '@/utils/values/dates'
import type { Amount } from '@/utils/values/money'
import type { PageList } from './page'

/** An order of at least `total_price` is reduced by a random amount, at most `rand_max`. */
export interface ReductionRule {
  is_enable_rand_fee?: number
  condition?: { total_price: Amount; rand_max: Amount }[]
}

/** One goods item as its agent sees it. */
export interface StockRow {
  goods_id: number
  goods_name: string
  cover_pic: string
  /** Pieces in the cloud; some lists don't tell. */
  agent_stock?: number
  /** 0: there are none. */
  is_mine: number
  /** What a piece costs the agent; 0: none can be bought. */
  replenish_price?: Amount
  /** The price in shops. */
  pirce: Amount
  profit: Amount
  /** Of one piece. */
  weight?: Amount
  /** The fewest pieces to buy at once. */
  min_replenish?: number
  month_quota?: number
  remaining_quantity?: number
  pre_sale_quantity?: number
}

/** Goods that are bought again and again, and those that come with a higher level. */
export const StockKind = { repurchase: 1, upgradeGift: 2 } as const
export type StockKind = (typeof StockKind)[keyof typeof StockKind]

export interface StockList {
  list: {
    list?: StockRow[]
    page_count?: number
    /** Goods of this kind. */
    count?: number
  }
  /** Pieces of all goods. */
  all_stock: number
  level_desc?: { level_name?: string; text?: string } | null
  /** 1: agents may give stock to others. */
  is_enable_cloud?: number
}

/** A made order that is still to be paid. */
export interface StockTrade {
  trade_no: string
  trade_id?: number
  /** 1: takes part in the random reduction, which its own page shows once it is paid. */
  is_enable_rand_fee?: number
}

/** What is taken out of the cart carries no goods. */
export interface StockOrder {
  /** 0: none. */
  addr_id: number
  goods_id?: number
  number?: number
}

export interface StockOrderRequest extends StockOrder {
  /** Empty where the mall asks for none. */
  password: string
  remark: string
  pay_money: Amount
}

export const PickUpStatus = {
  toShip: 0,
  shipped: 1,
  completed: 2,
  unpaid: 3,
  cancelled: 4,
  refused: 5,
} as const

export interface PickUpOrder {
  id: number
  send_status: number
  created_at: Moment
  /** Goods that the mall has deleted since have no name any more. */
  details?: { id: number; goods?: { cover_pic: string; goods_name: string } | null; num: number }[]
  name: string
  mobile: string
  address: string
  /** The agent's own. */
  remark?: string
  seller_remark?: string
}

export interface PickUpOrders extends PageList<PickUpOrder> {
  /** The name of each status. */
  send_status_map?: Record<number, string>
  /** 1: addresses of orders can't be changed. */
  is_show_update_address?: number
}

export interface StockAgent {
  agent_avatar_url?: string
  agent_nickname: string
  agent_user_id: number
  agent_level_name: string
}

/** An agent, who made them one, and what they have earned. */
export interface AgentHome extends StockAgent {
  parent_user_nickname?: string
  agent_price: Amount
  /** Still to be settled. */
  agent_frozen_price: Amount
  agent_yesterday_price: Amount
  agent_total_price: Amount
}

/** With what the mall shows on the agents' home. */
export interface AgentCentre extends AgentHome {
  tiles: { title: string; value: Amount; route?: string }[]
  is_show_my_service: number
  is_show_agent_service: number
  is_show_parent: number
  /** What the mall calls who made them an agent. */
  parent_title?: string
}

export interface StockGift {
  target_user_id: number
  goods_id: number
  number: number
}

export interface AgentBelow {
  user_id: number
  nickname: string
  avatar_url?: string
  mobile?: string
}

/** Points that were taken for stock that an agent bought. */
export interface StockScore {
  /** Pieces. */
  num?: number
  change_num?: Amount
  goods?: { goods_name: string } | null
  created_at: Moment
}
