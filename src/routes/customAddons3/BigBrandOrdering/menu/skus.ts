import type { Amount } from '@/utils/values/money'
import type { ChainGoods, Positions } from './chainGoods'
import type { OptionChoice } from './choice'

/** What a choice is ordered as. */
export interface ChainSku {
  skuCode: string
  /** Absent: that of the goods. */
  price?: Amount
  /** `lk` orders by them. */
  positions?: Positions
}

/** "none": nothing that is sold fits the choice; `undefined`: the goods has no specifications of this shape. */
type FoundSku = ChainSku | 'none' | undefined
export type FindSku = (goods: ChainGoods, choice: OptionChoice) => FoundSku

const firstPart = (key: string) => key.split('_')[0] ?? ''
const isSame = (one: unknown, other: unknown) => String(one) === String(other)

export const positionOf = (position: Positions[string]) => Number([position].flat()[0])

export const byPositions: FindSku = ({ skuList, saleAttrGroupValues }, { specNameMap }) => {
  if (!skuList?.length || !saleAttrGroupValues) return undefined
  const chosen = new Map(
    Object.entries(specNameMap).map(([key, name]) => {
      const attribute = firstPart(key.replace('luckin_', ''))
      return [attribute, saleAttrGroupValues[attribute]?.indexOf(String(name))]
    }),
  )
  const sku = skuList.find(({ skuSaleAttrSeq = {} }) =>
    Object.entries(skuSaleAttrSeq).every(([id, position]) => chosen.get(id) === positionOf(position)),
  )
  return sku ? { skuCode: sku.skuCode, price: sku.goods_price, positions: sku.skuSaleAttrSeq } : 'none'
}

/** What isn't chosen rules nothing out. */
export const byAttributeCodes: FindSku = ({ naixue_sku_infos: skus, comboItems = [] }, { selectedSpec }) => {
  if (!skus?.length) return undefined
  const chosen = new Map(
    comboItems.map(({ attrCode, choicesCode }, at) => [
      String(attrCode),
      selectedSpec[`${choicesCode}_${at}`],
    ]),
  )
  const specified = skus.filter(({ specs }) => specs?.length)
  const fits = ({ specs = [] }: (typeof skus)[number]) =>
    specs.every(({ attrCode, code }) => isSame(chosen.get(String(attrCode)) ?? code, code))
  const sku = specified.length ? specified.find(fits) : skus[0]
  if (!sku) return 'none'
  const { skuCode, goods_price, amount, price, realPrice, sellPrice } = sku
  return { skuCode, price: goods_price ?? amount ?? price ?? realPrice ?? sellPrice ?? 0 }
}

export const bySpecValues: FindSku = ({ goodsSkuList }, { selectedSpec }) => {
  if (!goodsSkuList?.length) return undefined
  const values = Object.values(selectedSpec)
    .filter((value) => !Array.isArray(value))
    .map(String)
  const sku = goodsSkuList.find(({ skuItemList }) =>
    skuItemList?.every(({ specValueId }) => values.includes(String(specValueId))),
  )
  return sku ? { skuCode: String(sku.skuId), price: sku.goods_price ?? sku.price } : 'none'
}

/** "大杯_热"; without a temperature the first of that size. */
export const byCupSize: FindSku = (goods, { selectedSpec }) => {
  const { coffee_sku_mapping: skus, code_to_attribute_map: names } = goods
  const codes = Object.fromEntries(
    Object.entries(selectedSpec).map(([key, code]) => [firstPart(key), String(code)]),
  )
  const nameOf = (code = '') => names?.[code] ?? code
  const size = nameOf(codes.Cupsize)
  const temperature = nameOf(codes.Temperature)
  if (!skus || !names || !size) return undefined
  const key = temperature
    ? `${size}_${temperature}`
    : Object.keys(skus).find((one) => one.startsWith(`${size}_`))
  const sku = skus[key ?? '']
  return sku ? { skuCode: String(sku.sku_id), price: sku.goods_price } : 'none'
}
