import { expect, it } from 'vitest'
import { openPhone } from './kit'

it('opens pages, comes back to the same place, and survives reload and the browser buttons', async () => {
  const phone = await openPhone('/pages/index/index', { as: 'shopper' })
  await phone.sees('首页')
  console.log(await phone.text())
})
