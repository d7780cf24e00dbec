import type { Member } from '@/modules/records/recordParts'
import {
  teamBonusCalls,
  type Client,
  type ClientHead,
  type Target,
  type TeamCentre,
} from '@/editions/teamBonus/calls'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface MarketSummary {
  order_num?: number
  achievement?: Amount
}

/** What the team has bought in both markets together and in each of them. */
export interface Markets {
  market12?: MarketSummary
  market1?: MarketSummary
  market2?: MarketSummary
}

interface MarketOrder extends Member {
  created_at: number | string
  goods_name: string
  money: Amount
  order_no: string
  /** The state in the server's words, with the number that colours it. */
  status?: string
  status_type?: number
}

export interface MarketHead extends ClientHead {
  /** What the people whom the member has brought have bought with their teams. */
  achievement?: { total?: Amount; market1?: Amount; market2?: Amount }
}

export const ambrelApi = coreApi('ambrel-double-copy/v1/default', {
  numbers: ['buy_uid', 'callPhone'],
  texts: ['status'],
  centre: get<{}, TeamCentre & Target & Markets>('index'),
  bonuses: get<
    PageQuery & { status: number | string },
    PageList<MarketOrder & { buy_uid: number; bonus_money: Amount }>
  >('bonus-list'),
  orders: get<PageQuery, PageList<MarketOrder & { buy_user_id: number }>>('order-list'),
  market: get<{}, MarketHead>('market'),
  clients: get<PageQuery & { market: 1 | 2 }, PageList<Client & { achievement?: Amount }>>('market-list', {
    numbers: ['market'],
  }),
  /** What has been bought below one of them. */
  achievements: get<
    PageQuery & { user_id: number; month?: string },
    PageList<MarketOrder & { buyuser?: Member | null }>
  >('achievement-list'),
  settled: teamBonusCalls.settled,
  payments: teamBonusCalls.payments,
})
