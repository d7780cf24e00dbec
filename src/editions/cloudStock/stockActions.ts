import { openPage, type QueryInput } from '@/platform/pages'
import type { StockRow } from '@/utils/api/records/cloudStock'

/** What an agent does with goods in the cloud, by the server's names; each edition has these pages side by side. */
const pages: Record<string, string> = {
  replenish: './replenish',
  distribution: './distribution',
  pick_up_goods: './pickUpGoods',
  inventory_details: './inventoryDetails',
}

/** Why it can't be done with these goods now. */
export function stockObstacle(code: string, { replenish_price, is_mine }: StockRow) {
  if (code === 'replenish' && !Number(replenish_price)) return '补货价格为0'
  if (['distribution', 'pick_up_goods'].includes(code) && !is_mine) return '库存为0'
  return undefined
}

export function openStockPage(code: string, query: QueryInput) {
  const page = pages[code]
  if (page) openPage(page, query)
}
