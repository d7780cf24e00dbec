import type { ChainGoods, Positions } from './chainGoods'
import type { ChainOption, OptionChoice, OptionGroup } from './choice'
import {
  byAttributeCodes,
  byCupSize,
  byPositions,
  bySpecValues,
  positionOf,
  type ChainSku,
  type FindSku,
} from './skus'

/** What of a cart's line says how the goods is made. */
export interface ChosenOptions {
  count: number
  selectedSpec?: OptionChoice['selectedSpec']
  luckinAttrSeqMap?: Positions
}

type Value = ChainOption['value']
/** An option in a chain's own words: `{ choicesCode: '12', code: 3 }`. */
export type ExtraEntry = Record<string, Value | Value[] | undefined>

/** Each chain tells a goods' options in a shape of its own, and wants the choice back in another. */
interface Chain {
  groups: (goods: ChainGoods) => OptionGroup[]
  sku: FindSku
  /** What an order says of them. */
  extra: (selectedSpec: OptionChoice['selectedSpec'], line: ChosenOptions) => ExtraEntry[]
}

interface NamedItems {
  name: string
  maxCount?: number
  items: { name: string }[]
}

function groupsFrom<Group extends NamedItems>(
  list: readonly Group[] | undefined,
  keyOf: (group: Group) => string | number,
  valueOf: (item: Group['items'][number]) => Value,
): OptionGroup[] {
  return (list ?? []).map((group, index) => ({
    // A chain may ask for the same thing twice.
    key: `${keyOf(group)}_${index}`,
    name: group.name,
    maxCount: group.maxCount ?? 1,
    options: group.items.map((item) => ({ name: item.name, value: valueOf(item) })),
  }))
}

const partOf = (key: string, index = 0) => key.split('_')[index]

/** An entry for each value, also where several are chosen of one group. */
const forEachValue =
  (entry: (key: string, value: Value, line: ChosenOptions) => ExtraEntry): Chain['extra'] =>
  (selectedSpec, line) =>
    Object.entries(selectedSpec).flatMap(([key, values]) =>
      [values].flat().map((value) => entry(key, value, line)),
    )

const specGroups: Chain['groups'] = ({ goodsSpecList }) =>
  groupsFrom(
    goodsSpecList,
    ({ specId }) => specId,
    ({ specValueId }) => specValueId,
  )
const condimentGroups: Chain['groups'] = ({ condimentList }) =>
  groupsFrom(
    condimentList,
    ({ condimentLinkId }) => condimentLinkId,
    ({ linkId }) => linkId,
  )

/** `mcd`, `cot`, and whatever chain joins them. */
const combos: Chain = {
  groups: ({ comboItems }) =>
    groupsFrom(
      comboItems,
      ({ choicesCode }) => choicesCode,
      ({ code }) => code,
    ),
  sku: bySpecValues,
  extra: (selectedSpec) =>
    Object.entries(selectedSpec).map(([key, code]) => ({ choicesCode: partOf(key), code })),
}

const pizza: Chain = {
  groups: condimentGroups,
  sku: bySpecValues,
  extra: forEachValue((key, linkId, { count: quantity }) => ({
    condimentLinkId: partOf(key),
    linkId,
    quantity,
  })),
}

const luckin: Chain = {
  groups: ({ saleAttrGroupNames, saleAttrGroupValues = {} }) =>
    Object.entries(saleAttrGroupValues).map(([id, names]) => ({
      key: `luckin_${id}_`,
      name: saleAttrGroupNames?.[id] ?? '规格',
      maxCount: 1,
      options: names.map((name) => ({ name, value: name })),
    })),
  sku: (goods, choice) => bySpecValues(goods, choice) ?? byPositions(goods, choice),
  extra: (_, { luckinAttrSeqMap = {} }) =>
    Object.entries(luckinAttrSeqMap).map(([attrId, position]) => ({ attrId, index: positionOf(position) })),
}

const chains: Record<string, Chain> = {
  lk: luckin,
  luckin,
  nx: {
    ...combos,
    sku: (goods, choice) => bySpecValues(goods, choice) ?? byAttributeCodes(goods, choice),
  },
  chagee: {
    groups: specGroups,
    sku: bySpecValues,
    extra: forEachValue((key, valueId) => ({ id: partOf(key), valueId })),
  },
  sbk: {
    groups: ({ attributeList }) =>
      groupsFrom(
        attributeList,
        ({ attributeName }) => attributeName,
        ({ code }) => code,
      ),
    sku: (goods, choice) => byCupSize(goods, choice) ?? bySpecValues(goods, choice),
    // The SKU says it all.
    extra: () => [],
  },
  kfc: {
    groups: condimentGroups,
    sku: bySpecValues,
    extra: forEachValue((key, value) => ({
      condimentLinkId: key.split('_').slice(0, 2).join('_'),
      linkId: partOf(String(value)),
      quantity: 1,
    })),
  },
  pzh: pizza,
  pizza,
  tas: {
    groups: ({ packageGroupList }) =>
      groupsFrom(
        packageGroupList,
        ({ packageGroupId }) => packageGroupId,
        ({ skuId }) => skuId,
      ),
    sku: bySpecValues,
    extra: forEachValue((key, skuId) => ({ packageGroupId: partOf(key), skuId, quantity: 1 })),
  },
  dicos: {
    groups: ({ roundList }) =>
      groupsFrom(
        roundList,
        ({ round }) => `round_${round}`,
        ({ systemId }) => systemId,
      ),
    sku: bySpecValues,
    extra: forEachValue((key, systemId) => ({ round: partOf(key, 1) ?? '0', systemId, quantity: 1 })),
  },
}

const chainOf = (brand: string) => chains[brand] ?? combos

export function optionGroups(brand: string, goods: ChainGoods) {
  const groups = chainOf(brand).groups(goods)
  return groups.length ? groups : specGroups(goods)
}

/** What a choice is ordered as, and its price; nothing where it isn't sold. */
export function skuOf(brand: string, goods: ChainGoods, choice: OptionChoice): ChainSku | undefined {
  const found = chainOf(brand).sku(goods, choice)
  if (found === 'none') return undefined
  const { skuCode = '', goods_price } = goods
  return { skuCode, ...found, price: found?.price ?? goods_price }
}

export const orderOptions = (brand: string, line: ChosenOptions) =>
  line.selectedSpec ? chainOf(brand).extra(line.selectedSpec, line) : []
