import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { phone } from '@tests/phone'

const folder = '/plugins/CaseBase'

it('shows the card of who has shared the cases to whoever opens their link, on each case too', async () => {
  const own = await openApp(`${folder}/index`, { as: 'promoter' })
  expect(own.has('周启航')).toBe(false)
  await own.tap('分享')
  await own.tap('复制链接')
  const [, link = ''] = phone.clipboard.split('#')

  const app = await openApp(link, { as: 'newcomer' })
  expect(app.has('周启航')).toBe(true)
  await app.tap('社区书店里的一面货架')
  expect([app.route, app.has('周启航')]).toEqual([`${folder}/detail`, true])
  await app.back()
  await app.tap('分享案例')
  await app.tap('复制链接')
  expect(phone.clipboard).toMatch(/detail\?pid=102&id=1&/)
})

it('counts the cases of the chosen category', async () => {
  const app = await openApp(`${folder}/index`)
  expect(app.has('共4篇')).toBe(true)
  await app.tap('全部案例')
  await app.tap('空间布置')
  await app.tap('确认')
  expect([app.has('共2篇'), app.has('社区书店里的一面货架')]).toEqual([true, false])
})
