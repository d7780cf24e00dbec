import { expect, it } from 'vitest'
import { menuCategories, ofSearch, opensOptions } from './menuGoods'

it('reads a menu in the words of any chain', () => {
  const categories = menuCategories([
    { categoryName: '套餐', subMenu: [{ items: [{ linkId: 5, nameCn: '双人餐', price: 59.5 }] }, {}] },
    { name: '早餐', subMenu: [{ items: [] }] },
    { topName: '新品' },
    { items: [{ id: 7, goods_id: 6, title: '拿铁', imageUrl: 'a.png' }] },
  ])
  expect(categories.map(({ name, goods }) => [name, goods.length])).toEqual([
    ['套餐', 1],
    ['新品', 0],
    ['未分类', 1],
  ])
  const [meal, coffee] = categories.flatMap(({ goods }) => goods)
  expect(meal).toMatchObject({ id: 5, name: '双人餐', price: '59.50' })
  expect(coffee).toMatchObject({ id: 6, name: '拿铁', price: '0.00', image: 'a.png' })
})

it.each([
  ['kfc', 0, false],
  ['kfc', 1, true],
  ['kfc', undefined, true],
  ['nx', 0, true],
  ['cot', 0, true],
])('%s, have_sku %s: the options open: %s', (brand, have_sku, opens) => {
  expect(opensOptions(brand, ofSearch({ have_sku }))).toBe(opens)
})
