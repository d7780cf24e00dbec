import { SeatState, type Seat } from './api'

/** A row of the hall from left to right; where no seat stands, people walk. */
interface HallRow {
  label: string
  cells: (Seat | undefined)[]
}

const range = (numbers: number[]) => {
  const first = Math.min(...numbers)
  return numbers.length ? Array.from({ length: Math.max(...numbers) - first + 1 }, (_, at) => first + at) : []
}

/** The hall from the screen to the back, as wide as its widest row. */
export function hallRows(seats: readonly Seat[]): HallRow[] {
  const columns = range(seats.map(({ Column }) => Column))
  return range(seats.map(({ Row }) => Row)).map((row) => {
    const inRow = seats.filter(({ Row }) => Row === row)
    return {
      label: inRow[0]?.RowName ?? '',
      cells: columns.map((column) => inRow.find(({ Column }) => Column === column)),
    }
  })
}

type Place = Pick<Seat, 'Row' | 'Column'>
const distance = (one: Place, other: Place) => Math.hypot(one.Row - other.Row, one.Column - other.Column)

/** The group whose seats are nearest to a place, which may be one of theirs. */
function nearest(groups: Seat[][], placeOf: (group: Seat[]) => Place | undefined) {
  const costs = groups.map((group) => {
    const place = placeOf(group)
    return place ? group.reduce((sum, seat) => sum + distance(seat, place), 0) : Infinity
  })
  return groups[costs.indexOf(Math.min(...costs))] ?? []
}

/** In the middle, somewhat behind it. */
function bestPlace(seats: readonly Seat[]): Place {
  const at = (numbers: number[], share: number) => (numbers[0] ?? 0) + (numbers.length - 1) * share
  return {
    Row: at(range(seats.map(({ Row }) => Row)), 0.65),
    Column: at(range(seats.map(({ Column }) => Column)), 0.5),
  }
}

/**
 * Free seats for so many people: side by side and as near as can be to the best place; where no row has that many left,
 * those nearest to each other. None when there are too few.
 */
export function recommendSeats(seats: readonly Seat[], count: number): Seat[] {
  const free = seats.filter(({ Status }) => Status === SeatState.free)
  if (free.length < count) return []
  const sideBySide = free
    .map(({ Row, Column }) =>
      free.filter((seat) => seat.Row === Row && seat.Column >= Column && seat.Column < Column + count),
    )
    .filter((group) => group.length === count)
  if (sideBySide.length) return nearest(sideBySide, () => bestPlace(seats))

  const clusters = free.map((centre) =>
    [...free].sort((one, other) => distance(one, centre) - distance(other, centre)).slice(0, count),
  )
  return nearest(clusters, ([centre]) => centre)
}
