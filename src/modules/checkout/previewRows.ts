import type { OrderPreview, OrderShopGroup, PreviewLine } from '@/utils/api/records/order'

export interface ShopRows {
  mchId: number
  name: string
  logo?: string
  lines: PreviewLine[]
}

const sortOf = (line: PreviewLine) => (Number.isFinite(Number(line.sort)) ? Number(line.sort) : 0)

const inOrder = (lines: readonly PreviewLine[]) =>
  [...lines].sort((one, other) => sortOf(one) - sortOf(other))

/** All lines of a merchant's part, in the order that the mall's staff gave them. */
export function sortedLines(group: OrderShopGroup) {
  const goods = Object.values(group.goods).map(({ goods_details = [] }) => inOrder(goods_details))
  const first = ([line]: PreviewLine[]) => (line ? sortOf(line) : Infinity)
  // Lines of the same rank stay with the goods that comes first.
  return inOrder(goods.sort((one, other) => first(one) - first(other)).flat())
}

export function shopRows(preview: OrderPreview | undefined): ShopRows[] {
  return (preview?.group_order_goods ?? []).map((group) => ({
    mchId: group.mch_order_info.mch_id,
    name: group.mch_order_info.mch_name ?? '',
    logo: group.mch_order_info.mch_logo,
    lines: sortedLines(group),
  }))
}

/** The address of a preview; servers send an empty list, an empty record or nothing for none. */
export function addressOf(preview: OrderPreview | undefined) {
  const address = preview?.address_info
  return address && !Array.isArray(address) && address.id ? address : undefined
}

/** How the goods can reach the shopper; the mall and its stores say it in fields of their own. */
export function deliveryTypes({ shipping_type_list, option_list }: OrderPreview) {
  return shipping_type_list ?? option_list?.map(({ key, name }) => ({ id: key, name })) ?? []
}
