import type { VNode } from 'vue'
import type { RecordLines } from '@/modules/records/types'

export interface ResultButton {
  name: string
  /** The page that takes this one's place; without one the button goes back. */
  leads?: string
  /** What it does instead. */
  run?: () => unknown
  /** The bar's arrow does the same, in place of going back to the form that led here. */
  isWayBack?: boolean
}

/** How something has ended, or how far it has come. */
export interface Result {
  look: 'done' | 'waiting' | 'failed'
  /** The mall's own in place of the usual sign: "addons/Mch/opensuccess.png". */
  picture?: string
  /** A picture of the mall's on which title and amount stand. */
  ground?: string
  title: string
  text?: string
  /** The one amount that matters, with its symbol. */
  amount?: string
  lines?: RecordLines
  /** What only this result has, below everything else. */
  panel?: VNode
  /** The first is the one that most people take. */
  buttons?: readonly ResultButton[]
}
