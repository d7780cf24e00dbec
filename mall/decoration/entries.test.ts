import { expect, it } from 'vitest'
import { allRoutes } from '@/appPages'
import { mallApi } from '@/utils/api'
import { openApp } from '@tests/kit'

it.each(['home_page', 'user_center'])('leads from the %s to pages that the app has', async (template) => {
  await openApp('/pages/index/index')
  const page = await mallApi.index.diyIndex({ template })
  const routes = [
    ...JSON.stringify(page).matchAll(/\/(?:pages|plugins\d*|customAddons\d*|customDesigns|dev)\/[\w/-]+/g),
  ].map(([route]) => route)
  const known = await allRoutes()
  expect(routes.length).toBeGreaterThan(8)
  expect(routes.filter((route) => !known.includes(route))).toEqual([])
})
