import { defineComponent, h } from 'vue'
import type { PagedData } from '@/utils/server/pagedReply'
import LedgerPage from './LedgerPage.vue'
import type { AnyLedger, AnyLedgerList, Ledger, LedgerHead, LedgerList } from './types'
import type { Drawn } from '@/modules/records/types'

/**
 * A page of figures, tabs and paged records. Its types come from its calls: a field, a tab value or a filter that
 * the call doesn't know doesn't compile.
 */
export function defineLedger<
  Query,
  Data extends PagedData<unknown>,
  Info extends object = object,
  Row extends Drawn = Drawn,
  Head extends LedgerHead = LedgerHead,
  InfoQuery = object,
>(ledger: Ledger<Query, Data, Info, Row, Head, InfoQuery>) {
  const checked = ledger as Ledger<never, never, never, Drawn, LedgerHead, never> as AnyLedger
  return defineComponent({ name: 'LedgerPage', render: () => h(LedgerPage, { ledger: checked }) })
}

/** A tab's own list, with a call of its own. A row that needs the page's summary says its type: `info: Partial<Summary>`. */
export function ledgerList<
  Query,
  Data extends PagedData<unknown>,
  Row extends Drawn = Drawn,
  Info extends object = object,
>(list: LedgerList<Query, Data, Row, Info>) {
  return list as LedgerList<never, never, never, object, never> as AnyLedgerList
}
