import type { Endpoints } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'
import type { grabCalls, RedpackData } from './grabCalls'

/** What one add-on shows of a campaign in its own way. */
export interface GrabView {
  /** What is grabbed. */
  name: string
  /** The same over the records. */
  recordName: string
  /** What there is to grab, or how often. */
  figure: string
  /** What has been grabbed so far. */
  grabbed?: string
  /** Whether who may not grab is asked to invite friends. */
  invites: boolean
  /** Where the campaign's goods are. */
  goods?: string
}

export interface Grabbing {
  calls: Endpoints<typeof grabCalls>
  view(campaign: Partial<RedpackData>): GrabView
  money(amount: Amount): string
  /** The page of what the member has grabbed. */
  account: string
}
