import { defineComponent, h } from 'vue'
import PrizeGamePage from './PrizeGamePage.vue'
import type { AnyPrizeGame, PrizeGame } from './types'

/** The page of a game with prizes: its control, the chances, the latest winners and the rules. */
export function definePrizeGame<Home extends object, Prize extends object, Winner extends object>(
  game: PrizeGame<Home, Prize, Winner>,
) {
  const checked = game as PrizeGame<never, never, never> as AnyPrizeGame
  return defineComponent({ name: 'PrizeGamePage', render: () => h(PrizeGamePage, { game: checked }) })
}
