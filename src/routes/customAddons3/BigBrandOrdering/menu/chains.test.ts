import { describe, expect, it } from 'vitest'
import type { ChainGoods } from './chainGoods'
import { optionGroups, orderOptions, skuOf } from './chains'
import { firstChoice, selectSpec, specPreviewText, type OptionChoice } from './choice'

/** The choice after taps on options with these names. */
function choose(brand: string, goods: ChainGoods, ...names: string[]) {
  const groups = optionGroups(brand, goods)
  return names.reduce<OptionChoice>(
    (choice, name) => {
      const group = groups.find(({ options }) => options.some((option) => option.name === name))
      const option = group?.options.find((one) => one.name === name)
      if (!group || !option) throw new Error(`${name} isn't offered`)
      return selectSpec(choice, group, option) ?? choice
    },
    { selectedSpec: {}, specNameMap: {} },
  )
}

const luckin: ChainGoods = {
  skuCode: 'SP1',
  goods_price: '12.00',
  saleAttrGroupNames: { 11: '杯型', 12: '温度' },
  saleAttrGroupValues: { 11: ['大杯', '超大杯'], 12: ['冰', '热'] },
  skuList: [
    { skuCode: 'SP1-1', goods_price: '13.00', skuSaleAttrSeq: { 11: 0, 12: [0] } },
    { skuCode: 'SP1-2', goods_price: '16.00', skuSaleAttrSeq: { 11: [1], 12: '1' } },
    { skuCode: 'SP1-3', skuSaleAttrSeq: { 11: 0, 12: 1 } },
  ],
}
const naixue: ChainGoods = {
  skuCode: 'N',
  comboItems: [
    {
      choicesCode: 'C1',
      attrCode: 'size',
      name: '杯型',
      items: [
        { code: 1, name: '中杯' },
        { code: 2, name: '大杯' },
      ],
    },
    {
      choicesCode: 'C2',
      name: '小料',
      maxCount: 2,
      items: [
        { code: 'p', name: '珍珠' },
        { code: 'y', name: '椰果' },
      ],
    },
  ],
  naixue_sku_infos: [
    { skuCode: 'N0', price: 1 },
    { skuCode: 'N1', amount: '18.00', sellPrice: '20.00', specs: [{ attrCode: 'size', code: '1' }] },
    { skuCode: 'N2', specs: [{ attrCode: 'size', code: '2' }] },
  ],
}
const chagee: ChainGoods = {
  goodsSpecList: [
    {
      specId: 7,
      name: '杯型',
      items: [
        { specValueId: 71, name: '中杯' },
        { specValueId: 72, name: '大杯' },
      ],
    },
    { specId: 8, name: '冰量', items: [{ specValueId: 81, name: '少冰' }] },
  ],
  goodsSkuList: [
    { skuId: 900 },
    { skuId: 901, price: '17.00', skuItemList: [{ specValueId: 71 }, { specValueId: 81 }] },
  ],
}
const starbucks: ChainGoods = {
  skuCode: 'latte',
  goods_price: '30.00',
  attributeList: [
    {
      attributeName: 'Cupsize',
      name: '杯型',
      items: [
        { code: 'T', name: '中杯' },
        { code: 'G', name: '大杯' },
      ],
    },
    {
      attributeName: 'Temperature',
      name: '温度',
      items: [
        { code: 'H', name: '热' },
        { code: 'I', name: '冰' },
      ],
    },
  ],
  code_to_attribute_map: { T: 'Tall', H: 'Hot' },
  coffee_sku_mapping: {
    Tall_Cold: { sku_id: 1, goods_price: '31.00' },
    Tall_Hot: { sku_id: 2 },
    G_Hot: { sku_id: 3 },
  },
}

describe('what a choice is ordered as', () => {
  it.each<[string, ChainGoods, string[], unknown]>([
    ['lk', luckin, ['大杯', '冰'], ['SP1-1', '13.00']],
    ['luckin', luckin, ['超大杯', '热'], ['SP1-2', '16.00']],
    ['lk', luckin, ['大杯', '热'], ['SP1-3', '12.00']],
    ['lk', luckin, ['超大杯', '冰'], 'not sold'],
    ['lk', luckin, ['大杯'], 'not sold'],
    ['nx', naixue, ['大杯'], ['N2', 0]],
    ['nx', naixue, ['珍珠'], ['N1', '18.00']],
    ['nx', { ...naixue, naixue_sku_infos: [{ skuCode: 'N0', price: 9 }] }, ['大杯'], ['N0', 9]],
    ['chagee', chagee, ['中杯', '少冰'], ['901', '17.00']],
    ['chagee', chagee, ['大杯', '少冰'], 'not sold'],
    ['tas', chagee, ['中杯', '少冰'], ['901', '17.00']],
    ['sbk', starbucks, ['中杯', '热'], ['2', '30.00']],
    ['sbk', starbucks, ['中杯'], ['1', '31.00']],
    ['sbk', starbucks, ['热'], ['latte', '30.00']],
    ['sbk', starbucks, ['大杯', '冰'], 'not sold'],
    ['mcd', { skuCode: 'M', goods_price: 20, skuList: luckin.skuList }, [], ['M', 20]],
  ])('%s %#: %j', (brand, goods, names, expected) => {
    const sku = skuOf(brand, goods, choose(brand, goods, ...names))
    expect(sku ? [sku.skuCode, sku.price] : 'not sold').toEqual(expected)
  })
})

describe('what an order says of a line', () => {
  const packs = [
    { name: '薯条', id: 5 },
    { name: '可乐', id: 6 },
  ]
  const condiments = (condimentLinkId: string): ChainGoods => ({
    condimentList: [
      {
        condimentLinkId,
        name: '配餐',
        maxCount: 2,
        items: packs.map(({ id, name }) => ({ linkId: id, name })),
      },
    ],
  })
  const groups: ChainGoods = {
    packageGroupList: [
      { packageGroupId: 31, name: '配餐', items: packs.map(({ id, name }) => ({ skuId: id, name })) },
    ],
    roundList: [{ round: 2, name: '配餐', items: packs.map(({ id, name }) => ({ systemId: id, name })) }],
  }
  it.each<[string, ChainGoods, string[], object[]]>([
    [
      'kfc',
      condiments('40_3'),
      ['薯条', '可乐'],
      [
        { condimentLinkId: '40_3', linkId: '5', quantity: 1 },
        { condimentLinkId: '40_3', linkId: '6', quantity: 1 },
      ],
    ],
    ['pizza', condiments('40'), ['可乐'], [{ condimentLinkId: '40', linkId: 6, quantity: 3 }]],
    ['chagee', chagee, ['大杯'], [{ id: '7', valueId: 72 }]],
    ['tas', groups, ['薯条'], [{ packageGroupId: '31', skuId: 5, quantity: 1 }]],
    ['dicos', groups, ['薯条'], [{ round: '2', systemId: 5, quantity: 1 }]],
    ['sbk', starbucks, ['大杯'], []],
    [
      'nx',
      naixue,
      ['大杯', '珍珠', '椰果'],
      [
        { choicesCode: 'C1', code: 2 },
        { choicesCode: 'C2', code: ['p', 'y'] },
      ],
    ],
  ])('of %s', (brand, goods, names, extra) => {
    const { selectedSpec } = choose(brand, goods, ...names)
    expect(orderOptions(brand, { selectedSpec, count: 3 })).toEqual(extra)
  })

  it('of lk: the place of each value, which may stand in a list', () => {
    const luckinAttrSeqMap = { 11: [2], 12: 1 }
    const extra = [
      { attrId: '11', index: 2 },
      { attrId: '12', index: 1 },
    ]
    expect(orderOptions('lk', { selectedSpec: {}, luckinAttrSeqMap, count: 1 })).toEqual(extra)
    expect(orderOptions('lk', { luckinAttrSeqMap, count: 1 })).toEqual([])
  })

  it('of dicos: round 0 where the group names none', () => {
    expect(orderOptions('dicos', { selectedSpec: { a: 7 }, count: 1 })).toMatchObject([{ round: '0' }])
  })
})

it('takes as many of a group as it allows, and gives them back', () => {
  const group = { key: 'C2_0', name: '小料', maxCount: 2, options: [] }
  const tap = (choice: OptionChoice | undefined, value: string) =>
    choice && selectSpec(choice, group, { value, name: `${value}!` })
  const both = tap(tap(firstChoice([group]), 'a'), 'b')
  expect(both && specPreviewText(both)).toBe('a!,b!')
  expect(tap(both, 'c')).toBeUndefined()
  expect(tap(both, 'a')).toEqual({ selectedSpec: { C2_0: ['b'] }, specNameMap: { C2_0: ['b!'] } })
})

it('opens with the first of everything that one is taken of', () => {
  expect(specPreviewText(firstChoice(optionGroups('nx', naixue)))).toBe('中杯')
  expect(specPreviewText(firstChoice(optionGroups('lk', luckin)))).toBe('大杯/冰')
})
