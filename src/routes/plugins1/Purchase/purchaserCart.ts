import type { CartApi } from '@/modules/cart/useCart'
import { addonCalls } from '@/utils/api/addons'
import { purchaserCartApi } from '@/utils/api/cart'
import type { CartItem } from '@/utils/api/records/cart'
import { submitAddress } from '@/utils/mall/submitAddress'
import { mallGoodsPage } from '@/utils/page/mallGoodsPage'
import { listed } from '@/utils/server/failure'

const key = 'Purchase'

/** What purchasers have put aside, apart from what they buy for themselves. */
export const purchaserCart: CartApi = {
  async list() {
    const groups = await listed(addonCalls.Purchase.list())
    // They have a price of their own, whatever they pay as members.
    const plain = (line: CartItem) => ({ ...line, member_price: undefined })
    return groups.map((group) => ({ ...group, list: group.list.map(plain) }))
  },
  setCount: ({ goods_id, attr_id, num }) => purchaserCartApi.update({ goods_id, attr_id, num }),
  remove: (lines) =>
    purchaserCartApi.remove({ list: lines.map(({ attr_id }) => ({ attr_id })) }, { showLoading: true }),
}

export function purchaserCheckout(lines: readonly CartItem[]) {
  const order = { attr_ids: lines.map(({ attr_id }) => attr_id) }
  return submitAddress({ type: 'cart', key, order, goodsIds: lines.map(({ goods_id }) => goods_id) })
}

export const purchaseGoodsPage = (proId: number) => mallGoodsPage(proId, { marketing_type: key })
