import { defineComponent, h } from 'vue'
import type { ReceiverWords } from '@/modules/transfer/types'
import type { FoundMember } from '@/utils/api/records/account'
import AllotmentPage from './AllotmentPage.vue'
import type { StockGoods } from './api'

export interface Allotment {
  receiver: ReceiverWords
  /** The fewest pieces that can be given at once. */
  least?(goods: StockGoods): number | undefined
  /** How the agent chooses somebody from a list, where these goods allow it; `typed` is what was searched for so far. */
  chooser?(goods: StockGoods): ((typed: string) => Promise<FoundMember | undefined>) | undefined
}

/** A page on which an agent gives stock to somebody else. */
export function defineAllotment(allotment: Allotment) {
  return defineComponent({ name: 'AllotmentPage', render: () => h(AllotmentPage, { allotment }) })
}
