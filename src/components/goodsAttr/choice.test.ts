import { describe, expect, it } from 'vitest'
import type { GoodsRecord } from '@/utils/api/records/goods'
import {
  choiceText,
  chosenSku,
  firstChoice,
  isOpen,
  missingText,
  mostOf,
  priceOf,
  readSpecs,
  take,
  type Choice,
} from './choice'

const [blue, white, S, M, linen] = [1, 2, 11, 12, 21] as const

function group(name: string, values: Record<string, number>) {
  const attr_list = Object.entries(values).map(([attr_name, attr_id]) => ({ attr_id, attr_name }))
  return { attr_group_name: name, attr_list }
}
function goods(attr: Record<string, [price: string, stock: number]>, groups: object[]) {
  const skus = Object.entries(attr).map(([sign_id, [price, stock]], index) => ({
    id: index + 1,
    sign_id,
    price,
    stock,
  }))
  return { is_attr: 1, attr_groups: JSON.stringify(groups), attr: skus } satisfies Partial<GoodsRecord>
}

const shirt = readSpecs(
  goods(
    {
      '1:11:21': ['199.00', 3],
      '1:12:21': ['219.00', 0],
      '2:11:21': ['199.00', 0],
      '2:12:21': ['189.00', 8],
    },
    [group('颜色', { 蓝: blue, 白: white }), group('尺码', { S, M }), group('面料', { 亚麻: linen })],
  ),
)
const none: Choice = [undefined, undefined, linen]

it('knows a value by its id, whether that comes as number or as text', () => {
  const attr_list = [{ attr_id: '11', attr_name: 'S' }]
  const sized = goods({ 11: ['9.00', 1] }, [{ attr_group_name: '尺码', attr_list }])
  const specs = readSpecs(sized)
  expect(chosenSku(specs, firstChoice(specs))?.id).toBe(1)
})

describe('a choice of specifications', () => {
  it.each<[string, Choice, [number, number], Choice]>([
    ['takes a value', none, [0, blue], [blue, undefined, linen]],
    ['completes itself', [blue, undefined, linen], [1, S], [blue, S, linen]],
    ['gives up what doesn’t go with the new value', [blue, S, linen], [1, M], [undefined, M, linen]],
    ['replaces the value of its group', [blue, undefined, linen], [0, white], [white, undefined, linen]],
  ])('%s', (_, before, [at, value], after) => {
    expect(take(shirt, before, at, value)).toEqual(after)
  })

  it.each<[Choice, number | undefined, string | undefined, boolean, string]>([
    [none, undefined, '189.00', true, '颜色、尺码'],
    [[blue, undefined, linen], undefined, '199.00', true, '尺码'],
    [[white, M, linen], 4, '189.00', false, '规格'],
    [[blue, M, linen], 2, '219.00', false, '规格'],
  ])('%j means specification %s from %s', (choice, id, price, isFrom, missing) => {
    expect(chosenSku(shirt, choice)?.id).toBe(id)
    expect(priceOf(shirt, choice)).toEqual({ price, isFrom })
    expect(missingText(shirt, choice)).toBe(missing)
  })

  it('names no groups that have no names', () => {
    const unnamed = { ...shirt, groups: shirt.groups.map(({ attr_list }) => ({ attr_list })) }
    expect(missingText(unnamed, none)).toBe('规格')
  })

  it('never takes a value that has run out', () => {
    const soldOut = readSpecs(goods({ 11: ['9.00', 0], 12: ['9.00', 1] }, [group('尺码', { S, M })]))
    expect(take(soldOut, [undefined], 0, S)).toEqual([undefined])
    expect(isOpen(soldOut, [S])).toBe(false)
  })

  it.each([
    ['', [undefined, undefined, linen]],
    ['白 M 亚麻', [white, M, linen]],
    ['蓝 M 亚麻', [undefined, undefined, linen]],
  ])('begins after "%s" with %j', (before, choice) => {
    expect(firstChoice(shirt, before)).toEqual(choice)
    expect(choiceText(shirt, [white, M, linen])).toBe('白 M 亚麻')
  })

  it('needs none for a goods with one specification, and can’t guess where the groups are unreadable', () => {
    const [first, second] = shirt.skus
    const attr = [first, second].filter((sku) => sku !== undefined)
    expect(chosenSku(readSpecs({ is_attr: 0, attr_groups: '', attr }), [])?.id).toBe(1)
    expect(chosenSku(readSpecs({ is_attr: 1, attr_groups: 'null', attr }), [])).toBeUndefined()
  })

  it.each([
    [8, 0, 8],
    [8, 3, 3],
    [2, 3, 2],
    [0, 3, 0],
  ])('of %i pieces with a limit of %i at most %i', (stock, limit, most) => {
    expect(mostOf(stock, limit)).toBe(most)
  })
})
