import { expect, it } from 'vitest'
import { findAppPage } from './appPages'

it.each(['/toString', '/constructor/name', '/', '', '/pages/index/toString'])(
  'has no page at %j',
  async (route) => {
    expect(await findAppPage(route)).toBeUndefined()
  },
)
