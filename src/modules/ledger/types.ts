import type { Component } from 'vue'
import type { ApiReply, CallOptions } from '@/utils/contract'
import type { PagedData, PageRequest } from '@/utils/usePagedList'

export type Shown = string | number | null | undefined

/** "good" stands out in green, "waiting" in the mall's colour, "over" steps back. */
export type Tone = 'good' | 'waiting' | 'over'

export interface Figure {
  title: string
  value: Shown
  /** A page of the app. */
  opens?: string
  /** The tab that this figure chooses. */
  tab?: number
}

export interface Action {
  name: string
  opens?: string
  run?: () => unknown
  /** A picture, for buttons that are drawn as tiles. */
  icon?: string
}

export interface Person {
  avatar_url?: string
  nickname?: string
  id?: number | string
  /** Further words beside the name: a level, a mobile. */
  marks?: Shown[]
}

export interface GoodsLine {
  pic_url: string
  goods_name: string
  num?: number | string
  price?: string
}

/** A line of a record: its value, or the value with what it can do. */
export type LineValue = Shown | { text: Shown; tone?: Tone; copy?: boolean; opens?: string }

/** Labels to values, in their order. A line without a value is left out; an empty text keeps its label. */
export type RecordLines = Record<string, LineValue>

/** One record of a list, as data: every part is optional and drawn alike on all pages. */
export interface RecordContent {
  person?: Person | null
  title?: Shown
  time?: Shown
  status?: { text: Shown; tone?: Tone }
  /** With its sign and symbol. */
  amount?: { text: string; tone?: Tone }
  goods?: GoodsLine[]
  lines?: RecordLines
  figures?: Figure[]
  note?: Shown
  actions?: Action[]
  /** The page that a tap opens. */
  opens?: string
  /** What a tap shows in a sheet from below. */
  details?: { title: string; lines: RecordLines; goods?: GoodsLine[] }
}

export interface LedgerHead {
  /** "gradient": the mall's colour with the person in it; "card": tiles in a card below the person. */
  look?: 'gradient' | 'card'
  /** Who the page is about: the person who is logged in unless given; false shows nobody. */
  person?: Person | false
  /** Marks of the person in the gradient head. */
  shows?: { id?: boolean; level?: boolean }
  figures?: Figure[]
  /** Figures in one row. */
  columns?: number
  buttons?: Action[]
  /** Ways to further pages, with pictures. */
  tiles?: Action[]
  /** Lines below the figures; one with a target leads there. */
  lines?: (Shown | Action)[]
  /** Texts that run through. */
  notices?: string[]
}

/** What the person narrows a list by; each kind says what it sends. */
export type LedgerFilter<Query> =
  | { kind: 'search'; placeholder: string; query(text: string): Partial<Query> }
  | { kind: 'range'; query(range: { startDate: string; endDate: string }): Partial<Query> }
  | { kind: 'month'; query(month: string): Partial<Query> }
  | { kind: 'choice'; title: string; options: readonly { name: string; query: Partial<Query> }[] }

export type RowOf<Data> = Data extends PagedData<infer Row> ? Row : never

type ListQuery<Query> = Omit<Query, keyof PageRequest>

/** One list: its call, what it sends, and how a row of its reply is shown. */
export interface LedgerList<Query, Data> {
  list(query: Query, options?: CallOptions): Promise<ApiReply<Data>>
  /** Sent with every page of the list. */
  query?: Partial<ListQuery<Query>>
  row(row: RowOf<Data>, data: Data): RecordContent
  /** In place of `row`, for rows that aren't records; it gets the row as `item`. */
  rowComponent?: Component
  filters?: readonly LedgerFilter<ListQuery<Query>>[]
  /** Rows of a page; the server's own number when it takes none. */
  limit?: number
  unpaged?: boolean
  emptyText?: string
}

/** A tab sends its own values to the page's list, or has a list of its own. */
export interface LedgerTab<Query, Data, Info> {
  /** Tabs without names have no strip: the figures of the head choose them. */
  name?: string | ((info: Partial<Info>, data: Data | undefined) => string)
  query?: Partial<ListQuery<Query>>
  /** A line above the rows. */
  tip?(info: Partial<Info>): string
  own?: AnyLedgerList
}

/** Why a person can't stay on the page, and where the way leads. */
export interface Gate {
  title?: string
  content: string
  confirmText?: string
  showCancel?: boolean
  /** Opened in place of this page; without it the way leads back. */
  leads?: string
}

export interface PageWords<Info> {
  info: Partial<Info>
  /** The page's own query. */
  query: Record<string, string>
}

/** The page's own list is left out when each tab has one; without any there are only the figures. */
export interface Ledger<Query, Data, Info extends object> extends Partial<LedgerList<Query, Data>> {
  title: string | ((words: PageWords<Info>) => string)
  /** The summary. Says the server that the add-on is off, the page closes. */
  info?(query: object, options?: CallOptions): Promise<ApiReply<Info>>
  /** Turns people away whom the summary's reply doesn't admit. */
  gate?(reply: ApiReply<Partial<Info> | null>): Gate | undefined
  /** The list waits for the summary, whose refusal leaves nothing to list. */
  infoFirst?: boolean
  /** Drawn from the summary, which is empty until it has come. */
  head?(words: PageWords<Info>): LedgerHead
  /** In place of `head`; it gets the summary as `info`. */
  headComponent?: Component
  tabs?: readonly LedgerTab<Query, Data, Info>[] | ((info: Partial<Info>) => readonly LedgerTab<Query, Data, Info>[])
  /** "show": summary and list are loaded again each time the page shows. */
  reload?: 'show'
}

/** Definitions of single lists and pages, once their own types have been checked. */
export type AnyLedgerList = LedgerList<Record<string, unknown>, PagedData<unknown>>
export type AnyLedger = Ledger<Record<string, unknown>, PagedData<unknown>, Record<string, unknown>>
