import { isSameAmount } from '@/utils/values/money'
import { brandFoodApi, ChainOrderStatus, type ChainOrder, type ChainOrderLine } from '../api'
import { goodsLine } from '../goodsLine'
import type { BrandOrderPreview, BrandOrderQuery } from './api'

const textOf = (lines: ChainOrderLine[] = []) =>
  lines
    .map(goodsLine)
    .map(({ goods_name, attr = '', num }) => `${goods_name}/${attr}x${num}`)
    .sort()
    .join()

const isSameReceiver = (one: ChainOrder['address'], other: BrandOrderPreview['address_info']) =>
  // What is fetched at the store goes to nobody.
  !one?.detail ||
  !other ||
  !('detail' in other) ||
  (one.detail === other.detail && one.mobile === other.mobile && one.name === other.name)

/** The unpaid order that a call without a reply has made, if it has, with its trade. */
export async function findLostOrder(
  { storeCode, shopping_type, remark }: BrandOrderQuery,
  { goods, total_pay_price, address_info }: BrandOrderPreview,
) {
  const { list } = await brandFoodApi.getOrderList(
    { page: 1, limit: 10, shopping_type: Number(shopping_type), status: ChainOrderStatus.unpaid },
    { showLoading: true },
  )
  const order = list.find(
    (one) =>
      one.storeCode === storeCode &&
      (one.remark ?? '') === remark &&
      isSameReceiver(one.address, address_info) &&
      isSameAmount(one.total_pay_price, total_pay_price) &&
      textOf(one.detail) === textOf(goods),
  )
  return order && { transaction: await brandFoodApi.toPay({ id: order.id }) }
}
