import { isSameAmount } from '@/utils/values/money'
import type { InstalmentOrder, InstalmentPreview } from '../api'

/** The price as orders of the mall have it. No cashier takes the money. */
export const asMallPreview = ({ group_order_goods: groups, ...shown }: InstalmentPreview) => ({
  ...shown,
  is_need_pay: 0,
  group_order_goods: groups.map(({ goods }, place) => ({
    mch_order_info: { mch_id: place },
    goods: Object.fromEntries(
      goods.map(({ goods_name, num, goods_details: [first] = [] }, at) => {
        const { pic_url = '', price = 0 } = first ?? {}
        return [at, { num, goods_details: [{ goods_id: 0, attr_id: at, goods_name, num, pic_url, price }] }]
      }),
    ),
  })),
})

/** Whether an order is what would be ordered here. */
export function isOrdered(
  { order_type, goods_id, num = 1, goods }: InstalmentOrder,
  wanted: Pick<InstalmentOrder, 'order_type'> & { goods_id?: number },
  { group_order_goods: [shop] }: ReturnType<typeof asMallPreview>,
) {
  const line = shop?.goods[0]
  return (
    order_type === wanted.order_type &&
    goods_id === wanted.goods_id &&
    num === line?.num &&
    // Tells the specifications apart.
    isSameAmount(goods?.price, line.goods_details[0]?.price)
  )
}
