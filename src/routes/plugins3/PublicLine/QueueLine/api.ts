import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** A sector of the wheel: somebody who waits in the line. */
export interface TurntablePrize {
  img: string
  name: string
  id: number
  /** 1: their order is due, and the wheel's amount stands at their name. */
  is_order?: number
}

interface QueueWheel {
  /** Turns that the person has left. */
  count?: number
  /** What a turn pays to whom it stops on. */
  amount?: Amount
  prizeList?: TurntablePrize[]
  /** HTML. */
  rules?: string
}

/** Whom a turn has stopped on. */
interface Drawn extends TurntablePrize {
  amount: Amount
  /** 1: it is who has turned the wheel. */
  is_self: number
}

interface Paid {
  id: number
  user?: { avatar_url?: string; nickname?: string } | null
  amount?: Amount
  created_at: string
}

interface PublicLineScoreRow {
  created_at: string
  desc: string
  /** "add" is a gain. */
  change_type: string
  change_num?: Amount
}

export const queueLineApi = coreApi('public-line/v1/queue-line', {
  wheel: get<{}, QueueWheel>('index'),
  turn: post<{}, Drawn>('turn'),
  paid: get<PageQuery, PageList<Paid>>('paid-list'),
  score: get<{}, { cash_score: Amount; release_score: Amount }>('score'),
  scoreLog: get<PageQuery, PageList<PublicLineScoreRow>>('score-list'),
})
