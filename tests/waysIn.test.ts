import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, it } from 'vitest'
import '@mall/index'
import { loadAnswers } from '@mall/engine'
import { allSamples, appRoutes } from '@mall/engine/samples'
import { comingAddons, otherPages } from './comingAddons'
import { followLinks } from './waysIn'

function readCode() {
  const files = ['src', 'mall'].flatMap((folder) =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => join(folder, file)),
  )
  const code = files.filter((file) => /\.(ts|vue)$/.test(file) && !/\.test(-d)?\.ts$/.test(file))
  return Object.fromEntries(code.map((file) => [file, readFileSync(file, 'utf8')]))
}

const isIn = (addon: string) => (path: string) => `${path}/`.startsWith(`${addon}/`)
/** What isn't a whole address leads to a page of its own add-on. */
const targetOf = ({ file, link }: { file: string; link: string }) =>
  link.startsWith('/') ? link : file.replace(/^(src\/routes|mall\/answers)/, '')

it('has a way to each page, and none that ends nowhere', async () => {
  await loadAnswers()
  const entries = allSamples().filter(({ title, openedBy }) => title || openedBy)
  const { unreached, lost } = followLinks(
    readCode(),
    entries.map(({ route }) => route),
  )
  const missing = lost.filter(({ link }) => !otherPages.includes(link))

  const stands = (addon: string) => appRoutes.some(isIn(addon)) && !missing.map(targetOf).some(isIn(addon))
  const isComing = (path: string) => comingAddons.some((addon) => isIn(addon)(path) && !stands(addon))
  expect([
    ...unreached
      .filter((route) => !isComing(route))
      .map((route) => `${route}: nothing leads here: link to it, or say in its sample by whom it is opened`),
    ...missing
      .filter((one) => !isComing(targetOf(one)))
      .map(({ file, link }) => `${file}: "${link}" is no page of the app`),
    ...comingAddons.filter(stands).map((addon) => `${addon}: stands now: take it off tests/comingAddons.ts`),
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
