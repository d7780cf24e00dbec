import type { GoodsRow } from './goods'

/** A decorated page; one that was never decorated has no `content`. */
export interface DiyPage {
  id?: number
  /** JSON text of the blocks in their order. */
  content?: string
}

/** What a block's live data is, by the `identify` of its query. Add-ons add theirs beside their blocks. */
export interface LiveReplies {
  /** By goods id; goods that are no longer sold are missing. */
  goods: Record<string, GoodsRow>
}

/** One query for the live data of what a block was set up with. */
export interface LiveQuery<Kind extends keyof LiveReplies = keyof LiveReplies> {
  site?: number
  component: string
  identify: Kind
  /** JSON text of a list of ids, or ids joined by commas. */
  id?: string
  activity_id?: string
  limit?: number | string
  page?: number
  keyword?: string
  longitude?: number | string
  latitude?: number | string
  params?: Record<string, unknown>
}
