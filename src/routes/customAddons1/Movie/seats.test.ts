import { expect, it } from 'vitest'
import { SeatState, type Seat } from './api'
import { hallRows, recommendSeats } from './seats'

/** "o" is free, "x" sold, "." an aisle. */
const seatsIn = (...hall: string[]) =>
  hall.flatMap((line, row) =>
    [...line].flatMap((sign, column): Seat[] => {
      if (sign === '.') return []
      const SeatCode = `${row}${column}`
      const Status = sign === 'x' ? SeatState.sold : SeatState.free
      const place = { Row: row + 3, Column: column + 5, RowName: `${row + 1}` }
      return [{ SeatCode, SeatNo: SeatCode, Price: 40, Status, ...place }]
    }),
  )

it('keeps aisles between seats and rows, wherever the hall begins', () => {
  const rows = hallRows(seatsIn('.oo', '...', 'o.o'))
  expect(rows.map(({ label, cells }) => [label, ...cells.map((seat) => seat?.SeatCode)])).toEqual([
    ['1', undefined, '01', '02'],
    ['', undefined, undefined, undefined],
    ['3', '20', undefined, '22'],
  ])
})

it.each([
  ['in the middle, somewhat behind it', ['ooooo', 'ooooo', 'ooooo', 'ooooo'], 1, ['22']],
  ['side by side rather than across sold seats', ['ooooo', 'ooooo', 'oxoxo', 'ooooo'], 2, ['11', '12']],
  ['not across an aisle', ['oo.oo', 'xo.ox'], 2, ['00', '01']],
  ['near each other where no row has enough', ['xoox', 'xoox', 'xxxx', 'oxxx'], 3, ['01', '02', '11']],
  ['none where too few are left', ['xox'], 2, []],
])('recommends seats %s', (_, hall, count, codes) => {
  expect(
    recommendSeats(seatsIn(...hall), count)
      .map(({ SeatCode }) => SeatCode)
      .sort(),
  ).toEqual(codes)
})
