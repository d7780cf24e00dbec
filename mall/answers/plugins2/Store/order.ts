import { checkoutRules } from '@/modules/orderKinds/checkoutRules'
import { ShippingType } from '@/utils/api/records/order'
import { answer } from '../../../engine'
import { sample } from '../../../engine/samples'
import { addresses } from '../../../stock/addresses'
import { storeOf } from '../../../stock/orders'
import { storeById } from '../../../stock/stores'
import { preview } from '../../trade'

sample('/plugins2/Store/cart/index', {}, { title: '门店购物车' })
sample('/plugins2/Store/order/index', {
  type: 'buy_now',
  params: JSON.stringify({ goods_id: 1, num: 1, store_id: 1 }),
  goods_ids: '[1]',
})

const ways = [
  { id: ShippingType.local, name: '同城配送' },
  { id: ShippingType.pickup, name: '到店自提' },
]
/** Stores deliver within their town, and from 30 yuan. */
const town = '杭州市'
const deliversFrom = 30

answer(checkoutRules.Store.preview, ({ type, data }, visit) => {
  const shown = preview({ type, data: { ...data, marketing_type: 'Store' } }, visit)
  const storeId = storeOf(data)
  if (!storeId) return shown
  const common = {
    ...shown,
    shipping_type_list: ways,
    store_address: storeById(visit.mall, storeId).address,
  }
  const book = visit.of(addresses).of(visit.user.user_id)
  if (Number(data.shipping_type) === ShippingType.pickup)
    return { ...common, is_address: 0, address_info: shown.address_info ?? book[0] ?? null }
  const address = book.find(({ id }) => id === Number(data.address_id))
  return {
    ...common,
    out_of_range: address && address.city !== town ? 1 : 0,
    initial_delivery_amount: deliversFrom,
  }
})
