/*
 * Sends the early requests and then the app's own calls through one stubbed `fetch`, so the number
 * of its calls shows whether the app took the early replies.
 */
import { createPinia, setActivePinia } from 'pinia'
import { expect, it, vi } from 'vitest'
import { askEarly } from './headStart'

it('asks as the app itself does, which then takes the replies instead of asking again', async () => {
  // The app's own way to the server: other tests have put theirs in its place.
  vi.resetModules()
  const ask = vi.fn(async () => new Response('{"code":0,"msg":"","data":{"mall_name":"青禾"}}'))
  vi.stubGlobal('fetch', ask)
  askEarly({ api_root: '/api/', SIGN: '5' })
  const { frameApi, mallApi } = await import('@/utils/api')
  setActivePinia(createPinia())
  expect(await frameApi.config()).toEqual({ mall_name: '青禾' })
  await mallApi.index.diyIndex({ template: 'home_page' })
  expect(ask).toHaveBeenCalledTimes(2)

  // An early reply serves one call only: asking for the configuration again brings the third
  // `fetch`.
  await frameApi.config()
  expect(ask).toHaveBeenCalledTimes(3)
  vi.unstubAllGlobals()
})
