import { expect, it } from 'vitest'
import { storedText } from '@/platform/storage'
import { openApp } from '@tests/kit'
import { phone } from '@tests/phone'

const route = '/plugins/pages/customerService/index'
const shown = () => document.querySelector('iframe')?.src

it.each([
  ['the link that it is opened with', { link: 'https://a.example/?id=1' }, '1', 'https://a.example/?id=1'],
  ['else the link of the button', {}, '2', 'https://button.example/'],
  ['else the link of the mall', {}, '1', 'https://mall.example/'],
])('shows %s', async (_, query, kind, address) => {
  const app = await openApp('/a')
  storedText('kfType').set(kind)
  storedText('kflink').set('https://button.example/')
  storedText('dshlink').set('https://mall.example/')
  await app.open(route, query)
  expect(shown()).toBe(address)
})

it.each(['', 'javascript:alert(1)', 'weixin://chat'])('shows nothing at %j', async (link) => {
  const app = await openApp('/a')
  await app.open(route, { link })
  expect([app.has('在线客服暂未开通'), shown(), phone.opened]).toEqual([true, undefined, []])
})
