/*
 * Feeds short snippets to `lateOpeningsOf` as the body of an async function and checks which
 * openings after an `await` it reports.
 */
import { expect, it } from 'vitest'
import { lateOpeningsOf } from './lateOpenings'

const found = (lines: string) => lateOpeningsOf({ 'src/modules/cart/a.ts': `async () => {\n${lines}\n}` })

it.each([
  `await api.join({ id })\nopenPage('/joined')`,
  `const { id } = await api.join()\nif (id) redirectTo('/joined', { id })`,
  `const outcome = await askPayment(trade, { page })\nif (outcome === 'paid') openPage('/joined')`,
  `await api.join({ id })\nawait askModal({ content: '已加入' })`,
  `const days = await api.days({ id })\nconst [day] = (await chooseOnWheels(days)) ?? []`,
])('refuses to go on over another page: %s', (lines) => {
  expect(found(lines)).toEqual([expect.stringMatching(/^src\/modules\/cart\/a\.ts:3: .*page\.open/)])
})

// `page.open` doesn't match the anchored names, an awaited question clears the earlier wait, as
// does `isLeaving`, and a returned function starts with no wait.
it.each([
  `await api.join({ id })\npage.open('/joined')`,
  `if (await askModal({ content: '去看看？' })) openPage('/joined')`,
  `await api.join({ id })\nif (page.isLeaving()) return\nawait showNotice({ title: '已加入' })`,
  `await api.join({ id })\nreturn { look: () => openPage('/joined') }`,
])('lets a page go on: %s', (lines) => expect(found(lines)).toEqual([]))
