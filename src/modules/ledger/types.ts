import type { VNode } from 'vue'
import type { DateRange } from '@/components/calendar'
import type {
  Action,
  Drawn,
  Figure,
  KnownFields,
  Person,
  RecordContent,
  Shown,
} from '@/modules/records/types'
import type { ApiReply, CallOptions } from '@/utils/server/contract'
import type { PagedData, PageRequest } from '@/utils/server/pagedReply'

/** Locked until the summary, or the list, has told what it works with. */
type HeadButton = Action & { needs?: 'info' | 'list' }

export interface LedgerHead {
  /** Who the page is about: the person who is logged in unless given; false shows nobody. */
  person?: Person | false
  /** The one amount that matters, set large with the buttons below it. */
  main?: Figure
  figures?: Figure[]
  /** The list tells the amounts, though there is a summary too. */
  isOfList?: true
  /** Four figures share one row; otherwise they stand two by two. */
  fourInRow?: boolean
  /** The figures stand on cards that are swiped through. */
  onCards?: boolean
  buttons?: HeadButton[]
  /** Lines below the figures; one with a target leads there. */
  lines?: (Shown | Action)[]
  /** Of several lines only the first shows until somebody unfolds them. */
  foldsLines?: boolean
  /** Ways to further pages, with pictures. */
  tiles?: Action[]
  /** Texts that run through. */
  notices?: string[]
  /** When it isn't the mall's. */
  colour?: string
}

interface Narrows<Value, Query, InfoQuery> {
  query(value: Value): Partial<Query>
  /** What the summary is asked with; it is asked again when that changes. */
  info?(value: Value): Partial<InfoQuery>
}

/** Known by what it sends: its name may change with each reply, as a count in it does. */
interface FilterOption<Query, InfoQuery> {
  name: string
  query: Partial<Query>
  info?: Partial<InfoQuery>
}

/** What the person narrows a list by; each kind says what it sends. */
export type LedgerFilter<Query, InfoQuery = object> =
  | ({
      kind: 'search'
      placeholder: string
      /** The clear icon empties the field alone: the rows stay until the list is asked anew. */
      clearWaits?: boolean
    } & Narrows<string, Query, InfoQuery>)
  | ({ kind: 'range'; placeholder?: string } & Narrows<DateRange, Query, InfoQuery>)
  /**
   * The last days, by one tap, or days of the calendar. `query` gets the days, empty ones where nothing sets any; what an
   * option sends itself comes on top.
   */
  | ({
      kind: 'period'
      /** `days` counts today too: 1 is today alone. */
      options: readonly (Partial<FilterOption<Query, InfoQuery>> & { name: string; days?: number })[]
      /** The place of the option that a list starts with; none unless given. */
      initial?: number
      /**
       * Names the calendar as one more option, which takes the place of the others. Without it the calendar stands beside
       * them, and the chosen option stays.
       */
      own?: string
      minDate?: string
      /** The last day that can be chosen; today when not given. */
      maxDate?: string
    } & Narrows<DateRange, Query, InfoQuery>)
  /** Between two days, where they are given. */
  | ({
      kind: 'month'
      minDate?: string
      maxDate?: string
      /** The month that a list starts with. */
      initial?: string
      /** How the month is written, also while none is set. */
      label?(month: string): string
    } & Narrows<string, Query, InfoQuery>)
  /** With a placeholder all options are on a wheel, however few. */
  | {
      kind: 'choice'
      title: string
      placeholder?: string
      options: readonly FilterOption<Query, InfoQuery>[]
      /** The place of the option that a list starts with; the first unless given. */
      initial?: number
    }
  /** A button that takes back all that the list is narrowed to. */
  | { kind: 'clear'; name: string }

export type RowOf<Data> = Data extends PagedData<infer Row> ? Row : never

type ListQuery<Query> = Omit<NonNullable<Query>, keyof PageRequest>

/** A value, or how it follows from the summary and from the list's last reply, both empty until they have come. */
export type Told<Value, Info, Data> = Value | ((info: Partial<Info>, data: Partial<Data>) => Value)

interface OneByOne<Data, Row, Info> {
  /**
   * The record as data, or a card of the add-on's own: `h(CampaignCard, { campaign })`. Names and labels may come from
   * the list's reply and from the page's summary.
   */
  row(row: RowOf<Data>, data: Data, info: Partial<Info>): Row & KnownFields<RecordContent, Row>
  rows?: undefined
}

interface Together<Data, Info> {
  /** Records that are drawn together: a table, a podium. Not called without any. */
  rows(rows: RowOf<Data>[], data: Data, info: Partial<Info>): VNode
  row?: undefined
}

/** One list: its call, what it sends, and how the rows of its reply are shown. */
export type LedgerList<Query, Data, Row = Drawn, Info = object, InfoQuery = object> = ListCall<
  Query,
  Data,
  Info,
  InfoQuery
> &
  (OneByOne<Data, Row, Info> | Together<Data, Info>)

export interface ListCall<Query, Data, Info = object, InfoQuery = object> {
  list(query: Query, options?: CallOptions): Promise<Data>
  /** Sent with every page of the list. */
  query?: Partial<ListQuery<Query>>
  filters?: Told<readonly LedgerFilter<ListQuery<Query>, InfoQuery>[], Info, Data>
  /** Rows of a page; the server's own number when it takes none. */
  limit?: number
  /** Tells the rows apart: a list that moves while it is read then shows none of them twice. */
  key?(row: RowOf<Data>): string | number | undefined
  /** As in `usePagedList`. */
  unpaged?: boolean | 'whole'
  /** A failure shows below the rows alone. */
  silent?: boolean
  /** The reply holds no number of pages: one with fewer rows than asked for is the last. */
  endsWithShortPage?: true
  /** An empty text leaves only the end of the list. */
  emptyText?: string
}

/**
 * A tab sends its own values to the page's list, or has a list of its own. That is what it is known by: a reply may
 * rename it, move it or take it away, and then the first one takes its place.
 */
export interface LedgerTab<Query, Data, Info, InfoQuery = object> {
  /** Tabs without names have no strip: the figures of the head choose them. */
  name?: Told<string, Info, Data>
  query?: Partial<ListQuery<Query>>
  /** What the summary is asked with; it is asked again when that changes. */
  info?: Partial<InfoQuery>
  caption?: Told<string, Info, Data>
  /** What only this tab has above its records. */
  panel?(info: Partial<Info>, data: Partial<Data>): VNode | undefined
  own?: AnyLedgerList
  /** Stands there in place of a list. */
  content?(info: Partial<Info>): VNode
}

/** Why a person can't stay on the page: a notice before the way back, or a question that may lead elsewhere. */
export type Gate =
  | { notice: string }
  /** In so many milliseconds, without a word. */
  | { leavesIn: number }
  /** Without a question the page is left at once. */
  | {
      content?: string
      title?: string
      confirmText?: string
      cancelText?: string
      showCancel?: boolean
      leads?: string
    }

/** What stands around the list. */
export interface LedgerFrame<Query, Data, Info, Head = LedgerHead, InfoQuery = object> {
  /** `tab` is the place of the chosen one, here and for `head`. */
  title: string | ((info: Partial<Info>, data: Partial<Data>, tab: number) => string)
  info?(query: InfoQuery, options?: CallOptions): Promise<Info>
  /**
   * An add-on that the summary calls off closes the page. "notice": it is told like any other refusal, and what members
   * have earned with it still shows.
   */
  whenOff?: 'notice'
  /**
   * Nothing shows before the summary has come; its refusal leaves nothing to list. "reply": a refusal opens the page
   * too, with empty figures and without rows until a tab is chosen.
   */
  infoFirst?: true | 'reply'
  /** Tabs and filters only have the summary asked anew, which is the same for all: the last one stays when that fails. */
  infoForAll?: true
  /** Turns people away whom the summary's reply doesn't admit; guests are asked to log in instead. */
  gate?(reply: ApiReply<Partial<Info> | null>): Gate | undefined
  head?(info: Partial<Info>, data: Partial<Data>, tab: number): Head & KnownFields<LedgerHead, Head>
  /**
   * What only this page has between head and list: `(info) => h(ProgressPanel, { … })`. `isCurrent`: the list's last
   * reply isn't about other days than those that it is narrowed to now.
   */
  panel?(info: Partial<Info>, data: Partial<Data>, isCurrent: boolean): VNode | undefined
  tabs?: Told<readonly LedgerTab<Query, Data, Info, InfoQuery>[], Info, Data>
  /** The place of the tab that the page opens on; the first unless given. A link may name another by `tabIndex`. */
  firstTab?: number | ((info: Partial<Info>) => number)
  /** A tap on the chosen tab loads its list anew. */
  chosenTabReloads?: true
  /**
   * Whether what a list is narrowed to holds for the next tab too. Unless given, the tabs of the page's list share it,
   * and a list of a tab's own starts without.
   */
  keepsFilters?: boolean
  /** Stands there without tabs or records; an empty text says nothing. */
  emptyText?: string
  /** A line above the rows. */
  caption?: Told<string, Info, Data>
  /** What is loaded again each time the page shows: summary and list, or the list alone. */
  reload?: 'show' | 'list'
}

type NoList = { [Name in Exclude<keyof LedgerList<never, never>, 'emptyText'>]?: undefined }

/** The page's own list is left out when each tab has one; without any there are only the figures. */
export type Listed<Query, Data, Row = Drawn, Info = object, InfoQuery = object> =
  LedgerList<Query, Data, Row, Info, InfoQuery> | NoList

export type Ledger<Query, Data, Info, Row = Drawn, Head = LedgerHead, InfoQuery = object> = LedgerFrame<
  Query,
  Data,
  Info,
  Head,
  InfoQuery
> &
  Listed<Query, Data, Row, Info, InfoQuery>

/** Definitions of single lists, filters, tabs and pages, once their own types have been checked. */
type Fields = Record<string, unknown>
export type AnyFilter = LedgerFilter<Fields, Fields>
export type AnyLedgerList = LedgerList<Fields, PagedData<unknown>, Drawn, object, Fields>
export type AnyLedgerTab = LedgerTab<Fields, PagedData<unknown>, Fields, Fields>
export type AnyLedger = Ledger<Fields, PagedData<unknown>, Fields, Drawn, LedgerHead, Fields>
