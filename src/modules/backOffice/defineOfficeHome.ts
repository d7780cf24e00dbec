import { defineComponent, h } from 'vue'
import type { Action, Figure, Shown } from '@/modules/records/types'
import OfficeHome from './OfficeHome.vue'

/** Who is signed in, on the card at the top. */
export interface OfficeCard {
  avatar_url?: string
  name: Shown
  lines: readonly Shown[]
  figures: readonly Figure[]
  /** The page with the settings and the sign-out. */
  settings?: string
}

export interface OfficeMenu {
  title: string
  /** Where the title leads, and what its right side reads. */
  more?: Action
  /** Each with its picture below the static root. */
  entries: readonly Action[]
}

/** Card and menus are drawn before the record has come, and also where it was refused. */
export interface OfficeHomeDefinition<Record> {
  title: string
  load(): Promise<Record>
  /** The picture behind it all, below the static root, and the card's colours. */
  picture: string
  ground: string
  card(record: Partial<Record>): OfficeCard
  menus(record: Partial<Record>): readonly OfficeMenu[]
}

/** The page from which the staff of a back office start: who they are, what has been earned, and all their tools. */
export function defineOfficeHome<Record extends object>(home: OfficeHomeDefinition<Record>) {
  const checked = home as OfficeHomeDefinition<never> as OfficeHomeDefinition<object>
  return defineComponent({ name: 'OfficeHome', render: () => h(OfficeHome, { home: checked }) })
}
