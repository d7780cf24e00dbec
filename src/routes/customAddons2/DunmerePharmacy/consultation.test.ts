import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'

const orders = '/plugins/pages/order/list'
const finished = (url: string) => ({ action: 'finishOrder', url })

it.each([
  ['a finished order', [finished(`https://mall.test/#${orders}?tabIndex=2`)], orders],
  ['another action first', [{ action: 'log' }, finished(`https://mall.test/#${orders}`)], undefined],
  ['no route', [finished('https://mall.test/')], undefined],
  ['nothing', [], undefined],
  ['words of a library', 'ready', undefined],
])('the doctor’s page tells of %s', async (_, told, route) => {
  const page = '/customAddons2/DunmerePharmacy/Telemedicine/index'
  const app = await openApp(`${page}?url=${encodeURIComponent('https://doctor.test/room?id=1')}`, {
    as: 'shopper',
  })
  const frame = document.querySelector('iframe')
  expect(frame?.src).toBe('https://doctor.test/room?id=1')
  // Who follows a link is seen by nobody.
  expect(frame?.getAttribute('allow')).toBe('')
  const tell = (source?: Window | null) =>
    window.dispatchEvent(new MessageEvent('message', { data: told, source }))
  tell()
  await app.settle()
  expect(app.route).toBe(page)
  tell(frame?.contentWindow)
  await app.settle()
  expect(app.route).toBe(route ?? page)
})
