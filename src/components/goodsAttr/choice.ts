import type { AttrGroup, GoodsRecord, SkuRecord } from '@/utils/api/records/goods'
import type { Amount } from '@/utils/values/money'
import { safeParseJSON } from '@/utils/values/data'

/** A goods' specifications: what it is chosen by, and what there is to buy. */
export interface Specs {
  groups: readonly AttrGroup[]
  skus: readonly SkuRecord[]
}

/** The value taken in each group, by the group's place. */
export type Choice = readonly (number | undefined)[]

export function readSpecs({
  is_attr,
  attr_groups,
  attr,
}: Pick<GoodsRecord, 'is_attr' | 'attr_groups' | 'attr'>): Specs {
  if (!is_attr) return { groups: [], skus: attr.slice(0, 1) }
  // Within a JSON text some servers write their numbers as text, too.
  const groups = safeParseJSON<AttrGroup[]>(attr_groups, []).map((group) => ({
    ...group,
    attr_list: group.attr_list.map((value) => ({ ...value, attr_id: Number(value.attr_id) })),
  }))
  return { groups, skus: attr }
}

function fits({ sign_id }: SkuRecord, choice: Choice) {
  const sign = String(sign_id).split(':').map(Number)
  return choice.every((value, at) => value === undefined || value === sign[at])
}

/** Is there anything left to buy with these values? */
export function isOpen({ skus }: Specs, choice: Choice) {
  return skus.some((sku) => sku.stock > 0 && fits(sku, choice))
}

/** Only this value, in its group. */
export function alone({ groups }: Specs, group: number, value: number): Choice {
  return groups.map((_, at) => (at === group ? value : undefined))
}

/** Takes a value. What was taken in other groups stays where it goes with it; a value that has run out isn't taken. */
export function take(specs: Specs, choice: Choice, group: number, value: number): Choice {
  const only = alone(specs, group, value)
  if (!isOpen(specs, only)) return choice
  return choice.reduce<Choice>((taken, other, at) => {
    if (at === group) return taken
    const both = taken.map((held, place) => (place === at ? other : held))
    return isOpen(specs, both) ? both : taken
  }, only)
}

/** The choice in words: "雾蓝 M". */
export function choiceText({ groups }: Specs, choice: Choice) {
  const names = groups.map(
    ({ attr_list }, at) => attr_list.find(({ attr_id }) => attr_id === choice[at])?.attr_name,
  )
  return names.filter(Boolean).join(' ')
}

/** What is taken before anybody chooses: the specification that was chosen before, else what leaves no choice. */
export function firstChoice(specs: Specs, chosenBefore = ''): Choice {
  const none: Choice = specs.groups.map(() => undefined)
  const choices = specs.skus.map(({ sign_id }): Choice => String(sign_id).split(':').map(Number))
  const before = choices.find((choice) => chosenBefore && choiceText(specs, choice) === chosenBefore)
  if (before && isOpen(specs, before)) return before
  return specs.groups.reduce<Choice>((choice, { attr_list }, group) => {
    const [only, ...others] = attr_list
    return only && !others.length ? take(specs, choice, group, only.attr_id) : choice
  }, none)
}

/** What would be bought; nothing until every group has its value. */
export function chosenSku({ groups, skus }: Specs, choice: Choice): SkuRecord | undefined {
  if (!groups.length) return skus.length === 1 ? skus[0] : undefined
  return skus.find(({ sign_id }) => String(sign_id) === choice.join(':'))
}

/** The groups that still want a value: "颜色、尺码"; where they have no names, "规格". */
export function missingText({ groups }: Specs, choice: Choice) {
  const missing = groups.filter((_, at) => choice[at] === undefined)
  const names = missing.map(({ attr_group_name }) => attr_group_name || '规格')
  return [...new Set(names)].join('、') || '规格'
}

/** What it costs with these values, at least; `isFrom` when a value that is still open can raise it. */
export function priceOf({ skus }: Specs, choice: Choice, field = 'price') {
  const prices = skus
    .filter((sku) => fits(sku, choice))
    .map((sku): Amount | undefined => ({ ...sku })[field as 'price'])
    .filter((price) => price !== undefined)
    .sort((a, b) => Number(a) - Number(b))
  return { price: prices[0], isFrom: Number(prices.at(-1)) > Number(prices[0]) }
}

/** How many can be taken at once: what is there, or less when each person may buy only so many. 0 is no limit. */
export function mostOf(stock: number, limit = 0) {
  return limit > 0 ? Math.min(stock, limit) : stock
}
