import { expect, it } from 'vitest'
import { openWebPage } from '@/components/webPage'
import { openApp } from '@tests/kit'

const frame = () => document.querySelector('iframe')

it('lets an outside page use the phone only when a page of the app says so', async () => {
  const url = 'https://outside.example/'
  const app = await openApp('/a')
  openWebPage({ url, rights: ['camera'] })
  await app.settle()
  expect([frame()?.src, frame()?.getAttribute('allow')]).toEqual([url, 'camera'])
  await app.back()
  await app.open('/pages/index/webView', { url, rights: 'camera', allow: 'camera' })
  expect([frame()?.src, frame()?.getAttribute('allow')]).toEqual([url, ''])
})
