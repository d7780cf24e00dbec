import { describe, expect, it } from 'vitest'
import type { AttrGroup } from '@/utils/api/records/goods'
import { Visit } from './engine'
import { catalogue } from './goods'
import { goodsRecord } from './goodsReplies'
import { Mall } from './index'

describe('the catalogue', () => {
  it('prices every combination of specifications that the goods page offers', () => {
    const mall = new Mall()
    const visit = new Visit(mall, { headers: {} })
    for (const goods of mall.of(catalogue).all) {
      const { attr_groups, attr } = goodsRecord(goods, visit)
      const groups: AttrGroup[] = JSON.parse(attr_groups)
      const chosen = groups.reduce<string[]>(
        (signs, { attr_list }) =>
          signs.flatMap((sign) => attr_list.map(({ attr_id }) => (sign ? `${sign}:${attr_id}` : `${attr_id}`))),
        [''],
      )
      expect(attr.map(({ sign_id }) => sign_id)).toEqual(chosen)
    }
  })

  it.each([
    [{ keyword: '马克杯' }, '手工拉坯马克杯'],
    [{ keyword: '茶饮 白釉' }, '月白釉侧把茶壶'],
    [{ categoryId: 1, sort: 'price' }, '冷萃蜜桃花果茶'],
    [{ categoryId: 1, sort: 'price', cheapestFirst: false }, '手作紫砂小品壶'],
    [{ sort: 'sales' }, '五常稻花香大米'],
  ] as const)('finds for %o first %s', (search, name) => {
    expect(new Mall().of(catalogue).search(search)[0]?.name).toBe(name)
  })

  it('has goods in every category, and none that is off sale', () => {
    const shop = new Mall().of(catalogue)
    expect(shop.categories.filter(({ id }) => !shop.search({ categoryId: id }).length)).toEqual([])
    expect(shop.search({ keyword: '青瓷小花插' })).toEqual([])
  })

  it('takes all lines of an order or none, and takes them back', () => {
    const shop = new Mall().of(catalogue)
    const [tea, mug] = [shop.sku(1), shop.sku(9)]
    const before = [tea.stock, mug.stock]
    const lines = [
      { goodsId: 1, attrId: tea.id, count: 2 },
      { goodsId: 9, attrId: 0, count: mug.stock },
    ]
    shop.take(lines)
    expect(mug.stock).toBe(0)
    expect(() => shop.take(lines)).toThrow('手工拉坯马克杯库存不足')
    expect(tea.stock).toBe((before[0] ?? 0) - 2)
    shop.putBack(lines)
    expect([tea.stock, mug.stock]).toEqual(before)
  })
})
