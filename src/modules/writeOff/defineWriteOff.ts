import { h } from 'vue'
import type { PagedData } from '@/utils/server/pagedReply'
import { defineLedger, ledgerList } from '../ledger/defineLedger'
import type { LedgerList } from '@/modules/ledger/types'
import type { Drawn } from '@/modules/records/types'
import CodeEntry from './CodeEntry.vue'

type WriteOff<Query, Data, Row> = LedgerList<Query, Data, Row> & {
  title?: string
  /** What becomes of a code that was scanned or typed: a page that shows what it stands for, or the write-off itself. */
  take(code: string, clear: () => void): unknown
  /** Other words and ways of taking a code than the usual. */
  entry?: Omit<InstanceType<typeof CodeEntry>['$props'], 'take'>
}

/** The page of those who hand over what was ordered: it takes a code, and lists what has been written off. */
export function defineWriteOff<Query, Data extends PagedData<unknown>, Row extends Drawn = Drawn>(
  writeOff: WriteOff<Query, Data, Row>,
) {
  const { title = '核销', take, entry, ...log } = writeOff
  return defineLedger({
    title,
    tabs: [
      { name: '核销', content: () => h(CodeEntry, { ...entry, take }) },
      { name: '核销记录', own: ledgerList(log as LedgerList<Query, Data, Row>) },
    ],
  })
}
