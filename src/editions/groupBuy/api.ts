import type { DiyPage } from '@/utils/api/records/decoration'
import type { GoodsRecord, SkuRecord } from '@/utils/api/records/goods'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord } from '@/utils/server/contract'
import type { Moment } from '@/utils/values/dates'
import type { Amount } from '@/utils/values/money'

/** How a group stands, and with it the orders of its members. */
export const GroupBuyStatus = { unpaid: 0, open: 1, formed: 2, failed: 3 } as const

export interface GroupMember {
  avatar_url: string
  /** Who has opened the group; lists say it in one of two ways. */
  is_commander?: boolean
  is_creator?: number
}

/** A group that people can still join; malls name its number in one of two ways. */
export interface OpenGroup {
  id?: number
  open_group_id?: number
  team_list: GroupMember[]
  /** Places that are still free. */
  surplus_size: number
  /** In seconds. */
  surplus_time: number
  /** 0: who asks isn't in it. */
  is_join: number
}

export interface GroupBuyActivity {
  id: number
  title: string
  cover_pic: string
  group_size: number
  group_buy_price: Amount
  price: Amount
  /** Pieces sold in groups so far. */
  total_num: number
  start_at: Moment
  end_at: Moment
}

/** The goods at its usual price; what it costs a group stands with each specification. */
export interface GroupGoods extends GoodsRecord {
  attr: (SkuRecord & { group_buy_price?: Amount })[]
}

export interface GroupBuyGoods extends GroupGoods {
  total_num: number
  surplus_stock: number
  end_at: Moment
  group_size: number
  /** People who wait in open groups. */
  count: number
  /** The newest groups. */
  commander?: OpenGroup[]
  /** 1: who waits in one of its groups can't join another. */
  is_restrict_rule?: number
  /** What buyers have to confirm. */
  group_check_content?: string
}

export interface GroupBuyGroup {
  /** Of the activity. */
  id: number
  title: string
  group_size: number
  group_buy_price: Amount
  price: Amount
  /** Pieces in the caller's order. */
  num?: number
  surplus_time: number
  surplus_size: number
  /** When the group was full, or had run out of time. */
  win_time?: Moment
  /** 0: who asks isn't in it. Where it is missing, who is in it has `num` pieces. */
  is_join?: number
  list?: GroupMember[]
  /** Gone once the mall no longer has it. */
  goods?: GroupGoods
  group_check_content?: string
}

export interface GroupBuyOrder {
  /** The caller's place in the group. */
  id: number
  order_id: number
  order_no: string
  open_group_id: number
  order_status: number
  goods_name: string
  cover_pic: string
  attr: string
  num: number
  price: Amount
  pay_money: Amount
}

interface GroupBuyOrders extends PageList<GroupBuyOrder> {
  /** The words for `order_status`. */
  status_map: Record<string, string>
}

/** The calls of an add-on that sells to groups. */
export function groupBuyCalls(addon: string) {
  return coreApi(`${addon}/v1/default`, {
    numbers: ['surplus_time'],
    index: get<{}, DiyPage>('index'),
    /** `status` is a `SaleState`. */
    activities: get<PageQuery & { status: number }, PageList<GroupBuyActivity>>('list'),
    goods: getRecord<{ active_id: number }, GroupBuyGoods>('detail'),
    openGroups: get<PageQuery & { active_id: number }, PageList<OpenGroup>>('group-list'),
    group: getRecord<{ open_group_id: number }, GroupBuyGroup>('group-detail'),
    orders: get<PageQuery & { order_status?: number }, GroupBuyOrders>('order-list'),
  })
}

/** One of the add-ons that have the same pages. */
export interface GroupBuyEdition {
  api: ReturnType<typeof groupBuyCalls>
  /** The kind of order. */
  key: 'group_buy' | 'group_buy_copy'
  /** What shows its goods on its home. */
  block: 'group-goods' | 'group-goods-copy'
  /** Buyers name who recommended the mall, where the goods ask for it. */
  asksForInviter: boolean
  /** An activity may keep who waits in one of its groups out of the others. */
  restricts: boolean
}
