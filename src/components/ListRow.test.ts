import { expect, it } from 'vitest'
import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { openApp } from '@tests/kit'
import { takeLoggedErrors } from '@tests/setup'

interface Trip {
  ship?: { name: string }
}
const nameOf = ({ ship }: Trip) => (ship as { name: string }).name
const card = (trip: Trip) => ({ title: nameOf(trip) })

it.each([
  ['ledger', (list: () => Promise<{ list: Trip[] }>) => defineLedger({ title: '船票', list, row: card })],
  ['list of goods', (list) => defineGoodsList({ title: '船票', list, card })],
])('a %s leaves out the one record that can’t be drawn, until it can', async (_, define) => {
  let trips: Trip[] = [{ ship: { name: '东方号' } }, {}, { ship: { name: '晨星号' } }]
  const page = define(async () => ({ list: trips }))
  const app = await openApp('/ferry', { pages: { '/ferry': async () => ({ default: page }) } })
  expect(app.text).toContain('船票 东方号 晨星号 没有更多了')
  expect(takeLoggedErrors()).toEqual([expect.stringContaining('TypeError')])

  trips = trips.map(({ ship = { name: '海鸥号' } }) => ({ ship }))
  await app.pullDown()
  expect(app.text).toContain('东方号 海鸥号 晨星号')
})
