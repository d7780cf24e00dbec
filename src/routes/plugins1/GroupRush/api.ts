import type { OrderAddressInfo } from '@/utils/api/records/checkout'
import type { GoodsRecord } from '@/utils/api/records/goods'
import type { GroupOrder, GroupOrderReply, GroupResult } from '@/utils/api/records/groupOrder'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { TradeReply } from '@/utils/api/records/payment'
import type { DiyLink } from '@/utils/page/links'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export interface GroupRushResult extends GroupResult {
  order_status_msg: string
  activity_id: number
  /** Whose group it is. */
  commander_id: number
  /** The root of shared links. */
  h5_url?: string
}

/** Goods that somebody has won, before they are sent. */
export interface PrizePreview {
  goods: { cover_pic: string; goods_name: string; price: Amount; num: number }
  address_info?: (Omit<OrderAddressInfo, 'id'> & { id?: number }) | [] | null
  marketing?: { deduct?: { shipping_fee?: { money: Amount } } }
}

export interface BonusPool {
  /** What has been paid out, how the pool stands, and its rules as HTML. */
  top?: { have_num: Amount; statut_text: string; rules?: string }
  list: PageList<{ desc: string; change_num: Amount }>
}

export interface GroupRushActivity {
  id: number
  activity_name: string
  /** Whose group shows how it goes; 0: nobody's. */
  group_owner_id: number
  group_owner?: { id: number; nickname: string } | null
  region_name: string
  goods?: { cover_pic: string; price: Amount; original_price: Amount }
  /** Two lines on the red packet. */
  top_text: string
  bottom_text: string
}

export interface GroupRushActivities extends PageList<GroupRushActivity | null> {
  banner: { pic_url: string; url?: DiyLink }[]
}

/** The goods at its price for groups, with the activity that sells it. */
export interface GroupRushGoods extends GoodsRecord {
  region_name: string
  /** Whose group an order joins. */
  group_owner?: { nickname: string; avatar_url: string } | null
  top_text: string
  bottom_text: string
}

export interface GroupRushDraw {
  created_at?: string
  group_status_text: string
  groupOrder?: {
    id?: number
    activity_id?: number
    order_no: string
    goods?: { cover_pic?: string; goods_name?: string } | null
    price?: Amount
    num: number
  }
  reward_name: string
  /** `RewardType`. */
  reward_type: number
  reward_value?: string
  text: string
  is_receive: number
}

export const RewardType = { money: 1, goods: 2, score: 3 } as const

interface ShareRecord {
  code: string
  share_num: Amount
  create_at: string
  desc: string
  /** Periods that have brought something, could bring it, and have been paid. */
  get_dividend_period: number
  dividend_period: number
  bonus_period: number
}

interface Dividend {
  created_at: string
  desc: string
  bonus_money?: Amount
}

interface Earning {
  created_at: string
  desc: string
  change_type: string
  change_num: Amount
}

/** The add-on's own looks and what runs through on its hub. */
interface RushHome {
  name?: string
  news?: { id: number; avatar_url?: string; text: string }[]
}

/** One of the person's accounts that shares are paid from. */
export interface ShareMethod {
  id: string
  label: string
  value: Amount
  /** What one share costs in it. */
  price?: Amount
}

export interface ShareExchange {
  have_shares_num: Amount
  methods: ShareMethod[]
}

/** Rows below one total. */
type Totalled<Row> = PageList<Row> & { shares_have_num?: Amount }

export const groupRushApi = coreApi('group-rush/v1', {
  numbers: ['bonus_period', 'dividend_period', 'get_dividend_period'],
  texts: ['have_shares_num', 'payment_type_status', 'share_num', 'shares_have_num'],
  activities: get<PageQuery, GroupRushActivities>('activity/list'),
  goods: get<{ activity_id: number; group_owner_id: number }, GroupRushGoods>('activity/detail'),
  home: get<{}, RushHome>('default/setting'),
  order: getRecord<{ id: number }, GroupOrderReply>('default/group-order-detail'),
  draws: get<
    PageQuery & { activity_id: number | string; order_id: number | string },
    PageList<GroupRushDraw>
  >('default/draw-list'),
  shares: get<PageQuery, Totalled<ShareRecord>>('default/share-list'),
  shareExchange: getRecord<{}, ShareExchange>('default/share-exchange', { texts: ['id'] }),
  exchangeShares: post<{ num: string; payment_type: string }, null>('default/exchange-share'),
  dividends: get<PageQuery, Totalled<Dividend>>('default/dividend-list'),
  earnings: get<PageQuery, PageList<Earning>>('default/earnings-list'),
  /** HTML. */
  rules: getRecord<{}, { rules: string }>('activity/rules'),
  bonusPools_list: get<PageQuery, BonusPool>('default/bonus-pools-list', { texts: ['have_num'] }),
  groupOrderList: get<PageQuery & { group_status: number | '' }, PageList<GroupOrder>>(
    'default/group-order-list',
  ),
  /** By the number of an order, or with `is_system` by that of a group. */
  paidSuccess: get<{ order_id: number; is_system?: number | string }, GroupRushResult>(
    'default/paid-success',
  ),
  reward_create: post<{ id: number; address_id: number; activity_id: number; remark: string }, {}>(
    'default/reward-create',
  ),
  reward_Order_preview: get<{ id: number; address_id: number | ''; activity_id: number }, PrizePreview>(
    'default/reward-order-preview',
  ),
  toPay: get<{ id: number }, TradeReply>('default/to-pay'),
})
