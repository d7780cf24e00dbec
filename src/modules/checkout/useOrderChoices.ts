import type {} from '../account/addresses'
import { onBackPress, usePage } from '@/platform/pages'
import { mallApi } from '@/utils/api'
import { addonCalls } from '@/utils/api/addons'
import { storeCartApi } from '@/utils/api/cart'
import { CouponType } from '@/utils/api/records/coupon'
import type { OrderData } from '@/utils/api/records/checkout'
import { listed } from '@/utils/server/failure'
import { useSubmit } from '@/utils/session/useSubmit'
import { goodsRulesOf, type CheckoutRules } from '../orderKinds'
import type { CheckoutStart } from './submitQuery'
import type { OrderPrice } from './useOrderPrice'

/** What the shopper decides before the order is made; each choice is priced by the server. */
export function useOrderChoices(
  start: CheckoutStart,
  price: OrderPrice,
  rules: Pick<CheckoutRules, 'preview' | 'setPieces'>,
) {
  const { order, refresh, address, firstGoods, addressChosen, addressesOpened } = price
  const page = usePage()
  /** When nobody knows, the address list says why, and lets one try again or add one. */
  const mayHaveAddresses = () =>
    listed(mallApi.user.address()).then(
      (list) => list.length > 0,
      () => true,
    )
  const { submit: goAddress } = useSubmit(async () => {
    const take = ({ id }: { id: number }) => addressChosen(id)
    if (address.value || (await mayHaveAddresses())) {
      page.open('/plugins/pages/settings/address', { type: 'address' }, { on: { setAddressId: take } })
    } else page.open('/plugins/pages/settings/edit-address', { id: 0 }, { on: { getAddressInfo: take } })
    addressesOpened()
  })

  /** Sets how many pieces of the order's first line lie in its cart, which holds `held` of them. */
  async function setPieces(num: number, held: number) {
    const { marketing_type, attr_ids = [], store_id = 0 } = order
    const line = { goods_id: start.goodsIds[0] ?? 0, attr_id: attr_ids[0] ?? 0 }
    const options = { showLoading: true }
    if (!marketing_type) {
      await (rules.setPieces?.({ ...line, num }, order) ?? mallApi.cart.updateCart({ ...line, num }, options))
      order.num = num
      return
    }
    // Kinds without a cart of their own are sold by the stores.
    const { add, update } = goodsRulesOf(marketing_type).cart?.(order) ?? {}
    const ofStore = { ...line, store_id: [store_id].flat()[0] ?? 0 }
    if (num < held)
      await (update?.({ ...line, num }, options) ?? storeCartApi.update({ ...ofStore, num }, options))
    else {
      const missing = num - held
      await (add?.({ ...line, num: missing }, options) ??
        addonCalls.Store.addCart({ ...ofStore, num: missing }, options))
    }
  }

  /** What was ordered of the first line before coupons raised it. */
  let ownPieces: number | undefined
  /** The cart may hold more than that. */
  let isRaised = false

  /**
   * One exchange coupon pays for one piece of the goods: the first line gets those that are missing, and returns to the
   * shopper's own number.
   */
  async function matchPieces(coupons: number) {
    const { goods_details: lines = [], num = 1 } = firstGoods.value ?? {}
    const first = lines.find(({ attr_id }) => attr_id === order.attr_ids?.[0]) ?? lines[0]
    const held = first?.num ?? num
    const inOthers = lines.reduce((sum, line) => (line === first ? sum : sum + line.num), 0)
    ownPieces ??= held
    const wanted = Math.max(ownPieces, coupons - inOthers)
    if (start.type !== 'cart') order.num = wanted
    else if (wanted !== held) {
      isRaised = true
      await setPieces(wanted, held)
      isRaised = wanted > ownPieces
    }
  }

  /** Who leaves without ordering finds the cart as it was. */
  async function giveBack() {
    // Nothing is ordered meanwhile.
    price.isPricing.value = true
    try {
      // Refused where an order whose reply got lost has taken the goods along.
      price.preview.value = await rules.preview(price.request(), { showLoading: true })
      await matchPieces(0)
    } catch (failure) {
      console.info('the cart keeps the pieces that coupons have added', failure)
    }
    price.isPricing.value = false
    page.back()
  }
  onBackPress(() => {
    if (!isRaised || price.isFixed.value) return false
    // Who goes back again doesn't wait for it.
    isRaised = false
    void giveBack()
    return true
  })

  async function putIn(coupons: number[], type?: number) {
    await matchPieces(type === CouponType.exchange ? coupons.length : 0)
    order.user_coupon_ids = coupons
  }
  price.dropsCoupons(() => putIn([]))

  return {
    goAddress,
    takeCoupons: ({ ids, type }: { ids: number[]; type: number }) => refresh(() => putIn(ids, type)),
    /** A delivery type, a member's card: it stays until another is chosen. */
    choose(fields: Partial<OrderData>) {
      Object.assign(order, fields)
      return refresh()
    },
    /** Points, credit and the server's other deductions exclude coupons. */
    switchDeduction: (field: `is_use_${string}`, on: boolean) =>
      refresh(async () => {
        if (on && order.user_coupon_ids?.length) await putIn([])
        order[field] = on
      }),
  }
}
