import type { OrderShopGroup, PreviewLine, PricePreview } from '@/utils/api/records/checkout'

export interface ShopRows {
  mchId: number
  name: string
  logo?: string
  lines: PreviewLine[]
}

const sortOf = (line: PreviewLine) => (Number.isFinite(Number(line.sort)) ? Number(line.sort) : 0)

const inOrder = (lines: readonly PreviewLine[]) =>
  [...lines].sort((one, other) => sortOf(one) - sortOf(other))

/** Goods without details are ordered all the same. */
const bareLine = { goods_id: 0, attr_id: 0, pic_url: '', price: 0 }

/** All lines of a merchant's part, in the order that the mall's staff gave them. */
export function sortedLines(group: OrderShopGroup) {
  const goods = Object.values(group.goods ?? {}).map(({ goods_name = '', num, goods_details }, place) => {
    const lines: Partial<PreviewLine>[] = goods_details?.length ? goods_details : [{ attr_id: place }]
    // Add-ons leave out of a line what stands beside it.
    return inOrder(
      lines.map((line) => ({
        ...bareLine,
        ...line,
        goods_name: line.goods_name ?? goods_name,
        num: line.num ?? num,
      })),
    )
  })
  const first = ([line]: PreviewLine[]) => (line ? sortOf(line) : Infinity)
  // Lines of the same rank stay with the goods that comes first.
  return inOrder(goods.sort((one, other) => first(one) - first(other)).flat())
}

export function shopRows(preview: PricePreview | undefined): ShopRows[] {
  return (preview?.group_order_goods ?? []).map((group) => {
    const { mch_id = 0, mch_name = '', logo } = group.mch_order_info ?? {}
    return { mchId: mch_id, name: mch_name, logo, lines: sortedLines(group) }
  })
}

/** The address of a preview; servers send an empty list, an empty record or nothing for none. */
export function addressOf(preview: PricePreview | undefined) {
  const address = preview?.address_info
  return address && !Array.isArray(address) && address.id ? address : undefined
}

/** How the goods can reach the shopper; the mall and its stores say it in fields of their own. */
export function deliveryTypes({ shipping_type_list, option_list }: PricePreview) {
  if (Array.isArray(shipping_type_list) && shipping_type_list.length) return shipping_type_list
  return option_list?.map(({ key, name }) => ({ id: key, name })) ?? []
}

/** How they will, where the shopper has no choice. */
export function deliveryName({ shipping_type_list, shipping_type = 0 }: PricePreview) {
  const name = Array.isArray(shipping_type_list) ? undefined : shipping_type_list?.[shipping_type]
  return name ?? '物流配送'
}
