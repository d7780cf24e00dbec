/*
 * Tries page styles against a shelf whose root is in turn the root of the cards, so classes must
 * be followed through two components.
 */
import { expect, it } from 'vitest'
import { leaksOf } from './scopedStyles'

/** A page that places a shelf, at whose root stands `<ul class="goods grid">` of the cards in it. */
const leaksBy = (template: string, style: string) =>
  leaksOf({
    'src/components/Cards.vue': `<template>\n  <ul class="goods" :class="{ grid: isGrid }">\n  </ul>\n</template>\n`,
    'src/modules/Shelf.vue': `import Cards from '@/components/Cards.vue'\n<template>\n  <Cards />\n</template>\n`,
    'src/routes/page.vue': `import Shelf from '../modules/Shelf.vue'\n<template>\n  ${template}\n</template>\n\n<style scoped>\n${style}\n</style>\n`,
  })

it.each([
  ['<div class="goods"><Shelf /></div>', '.goods {'],
  ['<Shelf />', 'p,\n.page > ul.grid:not(:empty) {'],
])('refuses %s with a style for "%s"', (template, style) => {
  // Exactly one leak is expected: in the second case "p" names no class, and "grid" is found in
  // the bound class.
  expect(leaksBy(template, style)).toEqual([expect.stringContaining('<Shelf>')])
})

// In turn: the class is given on the tag, the target is li, the root is no section, and :deep is
// meant to reach inside.
it.each([
  ['<Shelf class="goods" />', '.goods {'],
  ['<Shelf />', '.goods li {'],
  ['<Shelf />', 'section.goods {'],
  ['<Shelf />', '.page :deep(.goods) {'],
])('lets %s have a style for "%s"', (template, style) => expect(leaksBy(template, style)).toEqual([]))
