import { expect, it } from 'vitest'
import '@mall/index'
import { loadAnswers } from '@mall/engine'
import { allSamples } from '@mall/engine/samples'
import { followLinks, readCode } from './waysIn'

/** What the app names though such a page lies elsewhere, or was never made. */
const otherPages = [
  // Of the payment service's mini program.
  '/pages/cashier/cashier',
  // Of the mall's own: it shows a business card that was sent to a chat.
  '/plugins/business-card/index',
  // Sources of income that lead nowhere: the promotion centre shows them without a link.
  '/plugins/DailyDividend/Consumption',
  '/plugins3/BossWeight/index',
  '/plugins3/CloudStockAchievement/Perfdividend',
  '/plugins3/WechatVideoShop/index',
]

it('has a way to each page, and none that ends nowhere', async () => {
  await loadAnswers()
  const entries = allSamples().filter(({ title, openedBy }) => title || openedBy)
  const { unreached, lost } = followLinks(
    readCode('src', 'mall'),
    entries.map(({ route }) => route),
  )
  expect([
    ...unreached.map(
      (route) => `${route}: nothing leads here: link to it, or say in its sample by whom it is opened`,
    ),
    ...lost
      .filter(({ link }) => !otherPages.includes(link))
      .map(({ file, link }) => `${file}: "${link}" is no page of the app`),
  ]).toEqual([])
})

it('follows links through shared modules and replies, and tells which pages only lead to each other', () => {
  const code = {
    'src/routes/pages/index/index.page.vue': `<a @click="openPage('/plugins/tea/index', { id })" />`,
    'src/routes/plugins/tea/index.page.ts': `import { shop } from '@/modules/shop'\nshop({ folder: '/plugins/tea' })`,
    'src/modules/shop/index.ts':
      "const page = isOpen ? 'cup' : 'pot'\nopen(`${edition.folder}/${page}`)\nopen('./leaf?id=1')",
    'src/routes/plugins/tea/cup.page.ts': '',
    'src/routes/plugins/tea/leaf.page.ts': `open('/plugins/tea/milk')`,
    'mall/answers/plugins/tea.ts': "sample('/plugins/tea/old')\nconst link = '/plugins/tea/sugar'",
    'src/routes/plugins/tea/sugar.page.ts': '',
    'src/routes/plugins/tea/old.page.ts': `open('./older')`,
    'src/routes/plugins/tea/older.page.ts': `open('./old')`,
  }
  expect(followLinks(code, [])).toEqual({
    unreached: ['/plugins/tea/old', '/plugins/tea/older'],
    lost: [{ file: 'src/routes/plugins/tea/leaf.page.ts', link: '/plugins/tea/milk' }],
  })
})
