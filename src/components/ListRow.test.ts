import { expect, it } from 'vitest'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { openApp } from '@tests/kit'
import { takeLoggedErrors } from '@tests/setup'

it('leaves out the one record that can’t be drawn, until it can', async () => {
  interface Trip {
    ship?: { name: string }
  }
  const nameOf = ({ ship }: Trip) => (ship as { name: string }).name
  let trips: Trip[] = [{ ship: { name: '东方号' } }, {}, { ship: { name: '晨星号' } }]
  const page = defineLedger({
    title: '船票',
    list: async () => ({ list: trips }),
    row: (trip) => ({ title: nameOf(trip) }),
  })
  const app = await openApp('/ferry', { pages: { '/ferry': async () => ({ default: page }) } })
  expect(app.text).toContain('船票 东方号 晨星号 没有更多了')
  expect(takeLoggedErrors()).toEqual([expect.stringContaining('TypeError')])

  trips = trips.map(({ ship = { name: '海鸥号' } }) => ({ ship }))
  await app.pullDown()
  expect(app.text).toContain('东方号 海鸥号 晨星号')
})
