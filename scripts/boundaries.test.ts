/*
 * Hands single lines and small sets of invented files to the boundary checks and compares the
 * faults that come back. The paths are only text and needn't exist; they decide which rules apply.
 * Two tables go through faultsOf line by line, and the last two tests give whole maps of path to
 * text to circlesOf and unusedOf.
 */
import { expect, it } from 'vitest'
import { circlesOf, faultsOf, unusedOf } from './boundaries'

const page = 'src/routes/plugins/bargain/index.page.vue'

// Near misses: words that are a fault elsewhere, but allowed in this kind of file, in a comment or
// in this form.
it.each([
  [page, `import { bargainApi } from './api'`],
  [page, `import { useCashier } from '@/modules/cashier/useCashier'`],
  ['src/routes/plugins/bargain/api.ts', `join: post('bargain/v1/default/join'),`],
  ['src/routes/plugins/bargain/rules.test.ts', `import { openApp } from '@tests/kit'`],
  [page, '// the server keeps localStorage out of this'],
  [page, '  transform: translate(0, -50%);'],
])('lets %s say %s', (file, line) => expect(faultsOf(file, line)).toEqual([]))

it.each([
  [page, `import Card from '../Brenquil/Card.vue'`, 'add-ons meet'],
  [page, `const { mall } = await import('@mall/index')`, 'never imports the demo mall'],
  ['src/platform/toast.ts', `import { useRootStore } from '@/store/root'`, 'go down only'],
  ['src/components/krPrice.vue', `import type { Order } from '@/modules/orders/types'`, 'go down only'],
  [page, `verbs.post('/bargain/v1/default/join')`, 'endpoint'],
  [page, `localStorage.getItem('token')`, 'storedText'],
  [page, `<div v-html="goods.content" />`, 'RichText'],
  [page, 'const newest = rows.toReversed()', 'Chrome 99'],
  [page, '  min-height: 100dvh;', '--app-height'],
  [page, '  translate: 0 -50%;', 'transform'],
  ['tests/trade.test.ts', `import { preview } from '@mall/answers/trade'`, 'within a test'],
])('refuses %s to say %s', (file, line, instead) => {
  // The empty line in front makes the tested one the second, which proves that counting starts at
  // 1. The array has one entry, so a second fault for the same line fails too.
  expect(faultsOf(file, `\n${line}`)).toEqual([expect.stringMatching(new RegExp(`^${file}:2: .*${instead}`))])
})

it('refuses modules that need each other, also through a third', () => {
  // The form room leads into the circle but nothing leads back to it, so it must not be reported.
  // The import of a type counts like any other.
  const files = {
    'src/modules/cart/a.ts': `import { b } from '../orders/b'`,
    'src/modules/orders/b.ts': `import { c } from '@/modules/goods/c'`,
    'src/modules/goods/c.ts': `import type { A } from '../cart/a'`,
    'src/modules/form/d.ts': `import { b } from '../orders/b'`,
  }
  expect(circlesOf(files).map((fault) => fault.split(':')[0])).toEqual([
    'src/modules/cart',
    'src/modules/orders',
    'src/modules/goods',
  ])
})

it('refuses components that nothing shows', () => {
  const files = {
    [page]: `const ask = () => loadDialog(() => import('./Ask.vue'))`,
    'src/routes/plugins/bargain/Ask.vue': `import Row from './Row.vue'`,
    'src/routes/plugins/bargain/Row.vue': '',
    'src/decorate/blocks/decorateFerry.vue': '',
  }
  expect(unusedOf(files)).toEqual([expect.stringContaining('decorateFerry.vue: nothing shows it')])
})
