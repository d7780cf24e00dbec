/** The row that stands for all others. */
const allValue = 999

interface CheckRow {
  value: number | string
  checked?: boolean
}

/**
 * The rows after a tap on one of them. Ticking all of several is the same as ticking the row for all: the one of value
 * 999, or with `firstIsAll` the first, which a second tap unticks.
 */
export function checkRow<Row extends CheckRow>(
  rows: readonly Row[],
  index: number,
  several: boolean,
  firstIsAll = false,
): Row[] {
  const tick = (isTicked: (row: Row, at: number) => boolean) =>
    rows.map((row, at) => ({ ...row, checked: isTicked(row, at) }))
  const only = (row: Row | undefined) => tick((other) => other.value === row?.value)
  const isAll = (row: Row | undefined) =>
    firstIsAll ? row?.value === rows[0]?.value : Number(row?.value) === allValue

  if (several && firstIsAll && index === 0 && rows[0]?.checked) return only(undefined)
  if (!several || isAll(rows[index])) return only(rows[index])
  const ticked = tick((row, at) => !isAll(row) && (at === index ? !row.checked : Boolean(row.checked)))
  const all = rows.find(isAll)
  return all && ticked.every((row) => isAll(row) || row.checked) ? only(all) : ticked
}
