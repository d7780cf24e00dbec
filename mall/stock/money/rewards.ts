import type { Visit } from '../../engine'
import { priceText } from '../../engine/format'
import { sumOf, type Rewarded } from '../people/teamOrders'

/** What a filter sends for records that are settled or still wait; anything else asks for all. */
interface Codes<Code> {
  settled: Code
  unsettled: Code
}

export interface Rewards<Source, Amount> {
  sums: (visit: Visit) => { settled: Amount; unsettled: Amount; total: Amount }
  /** What has been rewarded, newest first, each with its `amount`. */
  records: <Code extends string | number>(
    visit: Visit,
    asked?: Code,
    codes?: Codes<Code>,
  ) => (Source & { amount: Amount })[]
}

/**
 * What a programme pays for the purchases of a team, or for its weeks: sums and the records that they are made of.
 * `const bonus = rewards(teamOrdersOf, ({ cents }) => perCent(cents, 10))`; points are written by a function of their own.
 */
export function rewards<Source extends Rewarded>(
  sources: (visit: Visit) => readonly Source[],
  amount: (source: Source) => number,
): Rewards<Source, string>
export function rewards<Source extends Rewarded, Amount>(
  sources: (visit: Visit) => readonly Source[],
  amount: (source: Source) => number,
  write: (amount: number) => Amount,
): Rewards<Source, Amount>
export function rewards<Source extends Rewarded>(
  sources: (visit: Visit) => readonly Source[],
  amount: (source: Source) => number,
  write: (amount: number) => unknown = priceText,
): Rewards<Source, unknown> {
  const sum = (visit: Visit, isWanted: (source: Source) => boolean) =>
    write(sumOf(sources(visit).filter(isWanted), amount))
  return {
    sums: (visit) => ({
      settled: sum(visit, ({ isSettled }) => isSettled),
      unsettled: sum(visit, ({ isSettled }) => !isSettled),
      total: sum(visit, () => true),
    }),
    records(visit, asked, codes) {
      const state = codes && asked !== undefined ? [codes.unsettled, codes.settled].indexOf(asked) : -1
      return sources(visit)
        .filter(({ isSettled }) => state < 0 || state === Number(isSettled))
        .map((source) => ({ ...source, amount: write(amount(source)) }))
    },
  }
}
