import type { VNode } from 'vue'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { Shown } from '@/modules/records/types'

/** What the server says of a game, as its page shows it. */
export interface GameState {
  /** How often the person may still play. */
  chances: number
  /** HTML. */
  rules?: string
  colour?: string
  /** The address of the ground's picture. */
  picture?: string
  /** Only the way to one's own winnings shows. */
  hidesWinners?: boolean
}

/** What a draw has brought. */
export interface Outcome {
  isWon: boolean
  name?: string
  picture?: string
  /** The picture behind it, when not the usual one. */
  ground?: string
}

/** What a game's control is given: it begins with a tap, and only the server's draw says how it ends. */
export interface Play<Prize> {
  /** Spends a chance. Nothing when there is no prize to show, which the person has been told. */
  draw: () => Promise<Prize | undefined>
  /** The control has come to rest: now the prize is told. */
  onEnd: () => void
}

export interface PrizeGame<Home, Prize, Winner> {
  title: string
  /** The folder of its pictures below the static root. */
  folder: string
  /** What is spent: "抽奖机会". */
  chance: string
  load(): Promise<Home>
  state(home: Home): GameState
  control(play: Play<Prize>, home: Home): VNode
  draw(): Promise<Prize>
  outcome(prize: Prize): Outcome
  winners(query: PageQuery): Promise<PageList<Winner>>
  /** Who has won, what, and when. */
  winner(row: Winner): [who: Shown | VNode, what: string, at: string]
  /** The page of one's own winnings. */
  winnings: string
}

/** A definition once its own types have been checked. */
export type AnyPrizeGame = PrizeGame<object, object, object>
