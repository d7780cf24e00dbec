import { h } from 'vue'
import { pickedCard } from '@/editions/scoreGame/pickedCard'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { navBack } from '@/platform/pages'
import { CardStatus, scoreCardApi } from './api'
import HeldScoreCard from './HeldScoreCard.vue'

/** The tapped card pays the order of the page below. */
export default defineLedger({
  title: '选择次卡',
  list: scoreCardApi.held,
  limit: 10,
  query: { type: CardStatus.usable },
  reload: 'list',
  key: ({ id }) => id,
  row: (held) =>
    h(HeldScoreCard, {
      held,
      onClick() {
        pickedCard.set(held)
        navBack()
      },
    }),
})
