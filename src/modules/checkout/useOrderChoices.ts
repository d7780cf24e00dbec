import type {} from '../account/addresses'
import { usePage } from '@/platform/pages'
import { mallApi } from '@/utils/api'
import { CouponType } from '@/utils/api/records/coupon'
import type { OrderData } from '@/utils/api/records/order'
import { useSubmit } from '@/utils/server/useSubmit'
import { goodsRulesOf } from '../orderKinds'
import type { CheckoutStart } from './submitQuery'
import type { OrderPrice } from './useOrderPrice'

/** What the shopper decides before the order is made; each choice is priced by the server. */
export function useOrderChoices(
  start: CheckoutStart,
  { order, refresh, address, firstGoods, addressChosen }: OrderPrice,
) {
  const page = usePage()
  async function hasAddresses() {
    const book = await mallApi.user.address().catch(() => undefined)
    return Boolean(book?.list.length)
  }
  const { submit: goAddress } = useSubmit(async () => {
    const take = ({ id }: { id: number }) => addressChosen(id)
    if (address.value || (await hasAddresses())) {
      page.open('/plugins/pages/settings/address', { type: 'address' }, { on: { setAddressId: take } })
    } else page.open('/plugins/pages/settings/edit-address', { id: 0 }, { on: { getAddressInfo: take } })
  })

  /** What was ordered before coupons raised it. */
  let ownQuantity: number | undefined

  /** One exchange coupon pays for one unit: the quantity follows the coupons and returns to the shopper's own. */
  async function matchQuantity(coupons: number) {
    ownQuantity ??= firstGoods.value?.num ?? 1
    const wanted = Math.max(ownQuantity, coupons)
    if (start.type !== 'cart') {
      order.num = wanted
      return
    }
    const held = firstGoods.value?.num ?? 0
    if (wanted === held) return
    const line = { goods_id: start.goodsIds[0] ?? 0, attr_id: order.attr_ids?.[0] ?? 0 }
    if (!order.marketing_type) {
      await mallApi.cart.updateCart({ ...line, num: wanted }, { showLoading: true })
      order.num = wanted
    } else if (wanted > held) {
      // Carts of other kinds can only be added to: their own, or the stores'.
      const missing = { ...line, num: wanted - held }
      const { add } = goodsRulesOf(order.marketing_type).cart?.(order) ?? {}
      const store_id = [order.store_id ?? 0].flat()[0] ?? 0
      await (add?.(missing, { showLoading: true }) ??
        mallApi.Store.addCart({ ...missing, store_id }, { showLoading: true }))
    }
  }

  function takeCoupons({ ids, type }: { ids: number[]; type: number }) {
    return refresh(async () => {
      await matchQuantity(type === CouponType.exchange ? ids.length : 0)
      order.user_coupon_ids = ids
    })
  }

  /** Points, credit and the server's other deductions exclude coupons. */
  function switchDeduction(field: `is_use_${string}`, on: boolean) {
    order[field] = on
    return on && order.user_coupon_ids?.length ? takeCoupons({ ids: [], type: 0 }) : refresh()
  }

  return {
    goAddress,
    takeCoupons,
    /** A delivery type, a member's card: it stays until another is chosen. */
    choose(fields: Partial<OrderData>) {
      Object.assign(order, fields)
      return refresh()
    },
    switchDeduction,
  }
}
