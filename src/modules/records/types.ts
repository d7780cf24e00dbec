import type { VNode } from 'vue'

export type Shown = string | number | null | undefined

/** "good" is settled or paid, "waiting" still to come, "bad" refused or failed, "over" no longer counts; "own" is the mall's colour. */
export type Tone = 'good' | 'waiting' | 'bad' | 'over' | 'own'

export interface Figure {
  title: string
  value: Shown
  /** A page of the app. */
  opens?: string
  /** The tab that this figure chooses. */
  tab?: number
  /** What a ledger's head shows until its summary has come, when not "--". */
  meanwhile?: string | number
  /** Marks the value on a record or panel. */
  colour?: string
  /** What the question mark behind a title in the head tells. */
  tip?: string
}

interface ActionFace {
  name: string
  /** A picture or one of the mall's icons, for buttons that are drawn as tiles, or a sign behind a line of the head. */
  icon?: string
  /** How many wait there, on the corner of a tile. */
  count?: Shown
  /** A dot marks the button of a record. */
  isNew?: boolean
}

/**
 * Opens a page of the app or runs something, which answers "changed" when the page has to load its data again. One that
 * names neither doesn't compile.
 */
export type Action = ActionFace &
  ({ opens: string | undefined; run?: () => unknown } | { opens?: string; run: (() => unknown) | undefined })

export interface Person {
  avatar_url?: string
  nickname?: string
  id?: number | string
  /** Further words beside the name: a level, a mobile. */
  marks?: Shown[]
  /** The page about them, behind an arrow. */
  opens?: string
}

export interface GoodsLine {
  pic_url?: string
  goods_name?: string
  /** A small line under the name. */
  note?: string
  num?: number | string
  price?: string
}

/** A value with what it can do. */
export interface LineText {
  text: Shown
  tone?: Tone
  copy?: boolean
  opens?: string
  /** One line of a text that may be long. */
  isBrief?: boolean
  /** Of whom the text names; who has none gets the mall's own. */
  avatar?: string
}

/** A line of a record; a component of the page's own may stand in it, such as a count-down. */
export type LineValue = Shown | LineText | VNode

/** Labels to values, in their order. A line without a value is left out; an empty text keeps its label. */
export type RecordLines = Record<string, LineValue>

/** Lines that the mall names, as two of them may share a label. */
export type NamedLines = readonly (readonly [label: string, value: LineValue])[]

/** One record of a list, as data: every part is optional and drawn alike on all pages. */
export interface RecordContent {
  title?: Shown
  /** Stands before the title. */
  icon?: string
  time?: Shown
  person?: Person
  status?: { text: Shown; tone?: Tone }
  /** With its sign and symbol. */
  amount?: { text: string | undefined; tone?: Tone }
  goods?: GoodsLine[]
  lines?: RecordLines | NamedLines
  /** Whom it concerns beside that person. */
  people?: Person[]
  figures?: Figure[]
  note?: Shown | { text: string; tone: Tone }
  actions?: Action[]
  /** The page that a tap opens. */
  opens?: string
  /** What a tap does instead, such as showing a text whole. */
  tap?: () => unknown
  /** What a tap shows in a sheet from below. */
  details?: { title: string; lines?: RecordLines; goods?: GoodsLine[] }
}

export type Drawn = RecordContent | VNode

/** Fails to compile when `Given` has a field that `Shape` doesn't know, which a function's result may have otherwise. */
export type KnownFields<Shape, Given> = Given extends VNode
  ? unknown
  : { [Name in Exclude<keyof Given, keyof Shape>]: never }
