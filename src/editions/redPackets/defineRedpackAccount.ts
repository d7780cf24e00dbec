import { formatAddress } from '@/platform/pages'
import type { PageQuery } from '@/utils/api/records/page'
import { RedpackKind, type RedpackAccount } from '@/utils/api/records/redpack'
import { safeParseJSON } from '@/utils/values/data'
import { handleTime } from '@/utils/values/dates'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { signed, withUnit } from '@/modules/records/recordParts'

/** The server's word for a code; one that it has none for stays as it is. */
const wordOf = (words: Record<string, string> | null | undefined, code: number | string) =>
  words?.[code] ?? code

const income = 1

/** The kind that the account page sends along; pages that are opened otherwise have none. The amounts are asked for anew. */
export const sentKind = (item: string) => safeParseJSON<{ type?: number }>(item, {}).type

interface Account {
  load: (query: PageQuery) => Promise<RedpackAccount>
  /** What it holds, until the mall's own name for that is known. */
  name: string
  unit: string
  /** Where the kind that is shown can be given away or changed. */
  transfers: readonly { name: string; route: string }[]
}

/** What a member has in red packets, frozen and active, and how it came and went. */
export const defineRedpackAccount = ({ load, name: usual, unit, transfers }: Account) =>
  defineLedger({
    title: (_, { redpack_name }) => redpack_name || usual,
    head: (_, { redpack_name, frozen_redpack, redpack, list }, tab) => {
      const held = redpack_name || usual
      const type = tab ? RedpackKind.active : RedpackKind.frozen
      const item = { type, frozen_redpack, redpack }
      return {
        figures: [
          { title: `冻结${held}`, value: frozen_redpack, tab: 0 },
          { title: `激活${held}`, value: redpack, tab: 1 },
          // Not every mall tells both.
        ].filter(({ value }) => !list || value !== undefined),
        buttons: transfers.map(({ name, route }) => ({
          name,
          opens: formatAddress({ route, query: { item } }),
        })),
      }
    },
    // Both show the same changes; they choose which kind is meant.
    tabs: [{ name: '收支明细' }, { name: '激活明细' }],
    list: load,
    limit: 20,
    reload: 'list',
    row: (change, { form_type, redpack_type }) => ({
      title: wordOf(form_type, change.from_type),
      time: handleTime(change.created_at),
      amount: signed(change.direction === income ? 'add' : 'sub', withUnit(change.num, unit)),
      status: { text: wordOf(redpack_type, change.redpack_wallet_type), tone: 'over' },
      note: change.desc,
    }),
  })
