import type { Bank, InstalmentBankGroup } from '../api'

/** A row of the directory: a group's heading, or one of its banks. */
export type DirectoryRow = { heading: string } | { heading?: undefined; bank: Bank }

/** The banks whose names contain the words, below the headings of their groups. */
export function bankRows(groups: readonly InstalmentBankGroup[], words: string): DirectoryRow[] {
  return groups.flatMap(({ name, list = [] }) => {
    const found = list.filter((bank) => bank.name.includes(words.trim()))
    return found.length ? [{ heading: name }, ...found.map((bank) => ({ bank }))] : []
  })
}
