/*
 * Turns the package's own preview reply into the order that the checkout shows, and settles which
 * address it goes to. `previewPackage` asks once, lets `receiver` pick the address, and asks again
 * only if goods are sent to an address that the first request didn't name. `packageOrder` also
 * serves the submission, so both requests read the choice alike.
 */
import type { OrderData, OrderPreview, SubmitRequest } from '@/utils/api/records/checkout'
import type { CallOptions } from '@/utils/server/contract'
import { addressOf } from '@/modules/checkout/previewRows'
import { mallApi } from '@/utils/api'
import { given, listed } from '@/utils/server/failure'
import { giftPackageApi, type PackageOrder, type Pieces } from '../api'

type Shown = Awaited<ReturnType<typeof giftPackageApi.preview>>

/**
 * A missing count becomes NaN, which isn't above 0, so such a line needs no address.
 */
const isSentOut = ({ self_pickup_num }: Partial<Pieces>) => Number(self_pickup_num) > 0

/**
 * Counts of 0 or none drop out: 2 and 0 give "自提x2", 2 and 1 give "自提x2 云仓x1".
 */
const ways = ({ self_pickup_num, cloud_warehouse_num }: Partial<Pieces>) =>
  [self_pickup_num && `自提x${self_pickup_num}`, cloud_warehouse_num && `云仓x${cloud_warehouse_num}`]
    .filter(Boolean)
    .join(' ')

/** The package's order as the checkout shows orders. */
function asOrder({ list = [], shipping_fee, pay_money, address_info, is_show_address }: Shown) {
  // The index stands in for a missing id because the goods are keyed by it below. Both ways of
  // delivery add up in `num`: 2 and 1 make 3.
  const lines = list.map((line, index) => ({
    goods_id: line.goods_id ?? index,
    attr_id: 0,
    goods_name: line.goods_name,
    goods_attr_name: ways(line),
    pic_url: line.cover_pic,
    price: line.price,
    num: (line.self_pickup_num ?? 0) + (line.cloud_warehouse_num ?? 0),
  }))
  return {
    group_order_goods: [
      {
        mch_order_info: { mch_id: 0 },
        goods: Object.fromEntries(
          lines.map((line) => [line.goods_id, { num: line.num, goods_details: [line] }]),
        ),
      },
    ],
    marketing: { deduct: { shipping_fee: { money: shipping_fee } } },
    address_info,
    total_pay_money: pay_money,
    needsAddress: Boolean(Number(is_show_address)) && list.some(isSentOut),
  } satisfies OrderPreview & { needsAddress: boolean }
}

/**
 * Brings the loosely typed order data into shape: the id becomes a number, and anything but an
 * array of goods an empty one.
 */
export function packageOrder({ price_difference_gift_package_id, goods_ids }: OrderData): PackageOrder {
  return {
    price_difference_gift_package_id: Number(price_difference_gift_package_id),
    goods_ids: Array.isArray(goods_ids) ? goods_ids : [],
  }
}

/** The mall names the address that a person uses by default; one that they have chosen for this order stays. */
async function receiver({ address_info }: Shown, chosenId?: number) {
  // An address that comes as an array counts as none.
  const usual = address_info && !Array.isArray(address_info) ? address_info : undefined
  // Saves the request for the address list when nothing was chosen or the choice is the usual
  // address anyway.
  if (!chosenId || usual?.id === chosenId) return usual
  const list = await listed(mallApi.user.address())
  return list.find(({ id }) => id === chosenId) ?? usual
}

/** The postage depends on the address, which the first reply brings. */
export async function previewPackage({ data }: SubmitRequest, options?: CallOptions) {
  // The shaped fields come last so that they replace the raw ones of the same name.
  const order = { ...data, ...packageOrder(data) }
  const reply = await given(giftPackageApi.preview(order, options))
  const shown = { ...reply, address_info: await receiver(reply, data.address_id) }
  const address = addressOf(asOrder(shown))
  // If address 5 comes with the first reply but wasn't in the request, the postage is asked again
  // for 5; had 5 been sent already, the first amounts hold.
  if (!asOrder(shown).needsAddress || !address || address.id === data.address_id) return asOrder(shown)
  const { shipping_fee, pay_money } = await given(
    giftPackageApi.preview({ ...order, address_id: address.id }, options),
  )
  // Only the two amounts are taken from the second reply; goods and address stay those of the
  // first.
  return asOrder({ ...shown, shipping_fee, pay_money })
}
