import { expect, it } from 'vitest'
import { allRoutes } from '@/appPages'
import { formatAddress } from '@/platform/pages'
import '@mall/index'
import { loadAnswers } from '@mall/engine'
import { allSamples } from '@mall/engine/samples'
import { openApp } from './kit'

// Several workers share the pages; `-t bargain` opens only those with that in their address.
const { SWEEP_PART = '0', SWEEP_PARTS = '1' } = process.env

await loadAnswers()
const routes = await allRoutes()
const pages = routes
  .filter((_, index) => index % Number(SWEEP_PARTS) === Number(SWEEP_PART))
  .flatMap((route) => {
    const samples = allSamples().filter((sample) => sample.route === route)
    return samples.length ? samples : [{ route, query: {}, as: 'shopper' as const }]
  })
  .map((sample) => [formatAddress(sample), sample.as] as const)

it.each(pages)('%s opens for the %s', async (address, as) => {
  const app = await openApp(address, { as })
  expect(app.text).not.toBe('')
})
