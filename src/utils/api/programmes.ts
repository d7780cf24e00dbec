import { get, post } from '@/utils/server/contract'
import type { FoundMember } from './records/account'
import type {
  AgentBelow,
  AgentCentre,
  PickUpOrders,
  StockGift,
  StockKind,
  StockList,
  StockOrderRequest,
  StockScore,
  StockTrade,
} from './records/cloudStock'
import type { CreatedOrder } from './records/checkout'
import type { PageList, PageQuery } from './records/page'
import type {
  CommissionList,
  CommissionRow,
  DistributionApplication,
  DistributionInfo,
} from './records/promotion'
import type { TownRecord } from './records/region'
import { regionAgentCalls } from './regionAgents'

/** Programmes that reward members, their teams and agents. */
export const programmeEndpoints = {
  promotion: {
    distribution: {
      apply: post<DistributionApplication, null>('v1/promotion/distribution/apply'),
      info: get<{}, DistributionInfo>('v1/promotion/distribution/info'),
      logList: get<PageQuery & { list_type: CommissionList }, PageList<CommissionRow>>(
        'v1/promotion/distribution/log-list',
      ),
    },
  },
  area: regionAgentCalls('area/v1/default', 'list'),
  areaAgent: {
    ...regionAgentCalls('area-agent/v1/default', 'identity-list'),
    communityList: get<{ town_id: number }, TownRecord[]>('area-agent/v1/default/community-list'),
  },
  contribution: {
    create: post<Record<string, unknown>, CreatedOrder>('contribution/v1/default/create'),
  },
  EightOutTwo: {
    order_source: post<{ order_id: number[] }, null>('eight-out-two/v1/default/order-source'),
  },
  cloud_stock: {
    numbers: ['min_replenish', 'month_quota'],
    /** Buys what lies in the cart for it. */
    batchFill: post<StockOrderRequest, StockTrade & { batch_order_id: number }>(
      'cloud-stock/v1/default/batch-fill',
    ),
    confirm: post<{ order_id: number }, null>('cloud-stock/v1/default/confirm'),
    create: post<{ goods_id: number; number: number; pay_money: string }, StockTrade>(
      'cloud-stock/v1/default/create',
      { once: false },
    ),
    index: get<{}, AgentCentre>('cloud-stock/v1/default/index'),
    InventoryList: get<PageQuery & { type?: StockKind }, StockList>('cloud-stock/v1/default/inventory-list'),
    issueGive: post<StockGift, null>('cloud-stock/v1/default/issue-give'),
    list: get<PageQuery, PickUpOrders>('cloud-stock/v1/default/list'),
    /** Has stock sent out of the cloud. */
    pickOffline: post<StockOrderRequest, StockTrade>('cloud-stock/v1/default/pick-offline'),
    scoreDetails: get<PageQuery & { date: string }, PageList<StockScore>>(
      'cloud-stock/v1/default/score-details',
    ),
    subAgentList: get<{ goods_id: number; keyword: string }, AgentBelow[] | null>(
      'cloud-stock/v1/default/sub-agent-list',
    ),
    userInfo: get<{ user_keyword: string }, FoundMember>('cloud-stock/v1/default/user-info'),
  },
}
