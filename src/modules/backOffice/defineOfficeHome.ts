import { defineComponent, h, type VNode } from 'vue'
import type { Action, Figure, Shown } from '@/modules/records/types'
import OfficeHome from './OfficeHome.vue'

/** Who is signed in, on the card at the top. */
export interface OfficeCard {
  avatar_url?: string
  name: Shown
  /** Behind the name: a role, a level. */
  marks?: readonly Shown[]
  lines: readonly Shown[]
  /** One with a page opens it. */
  figures?: readonly Figure[]
  /** Signs at the card's edge, each read out by its name: `{ name: '设置', icon: 'setting-o', opens }`. */
  buttons?: readonly Action[]
}

export interface OfficeMenu {
  title?: string
  /** Where the title leads, and what its right side reads. */
  more?: Action
  /** Each with its picture below the static root, or one of the mall's icons, and how many wait there. */
  entries: readonly Action[]
}

/** Where staff belong to several stores, the bar names the current one and opens the others. */
export interface OfficeStores {
  /** Its name. */
  current?: string
  all: readonly { id: number | string; name: string }[]
  /** From then on all calls answer for that store; the home loads anew. */
  choose(id: number | string): unknown
}

/** Card and menus are drawn before the record has come, and also where it was refused. */
export interface OfficeHomeDefinition<Record> {
  title: string
  /** Each time the page shows: its counts change with what is done on the others. */
  load(): Promise<Record>
  /** The picture behind it all, below the static root, and the card's colours; the mall's own unless given. */
  picture?: string
  ground?: string
  card(record: Partial<Record>): OfficeCard
  stores?(record: Partial<Record>): OfficeStores
  menus(record: Partial<Record>): readonly OfficeMenu[]
  /** What only this home has, below its menus. */
  panel?(record: Partial<Record>): VNode | undefined
}

/** The page from which the staff of a back office start: who they are, what has been earned, and all their tools. */
export function defineOfficeHome<Record extends object>(home: OfficeHomeDefinition<Record>) {
  const checked = home as OfficeHomeDefinition<never> as OfficeHomeDefinition<object>
  return defineComponent({ name: 'OfficeHome', render: () => h(OfficeHome, { home: checked }) })
}
