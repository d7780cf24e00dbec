/*
 * Sets up the store order calls for pelindor through the shared answerStoreOrders. What it adds is
 * the list of shops for a given position: localShopsNear supplies each with its distance in
 * metres, and localShopRecord turns the two into a row.
 */
import { storeOrderApi } from '@/editions/storeOrders/api'
import { sample } from '../../../engine/samples'
import { firstStoreOrder } from '../../../stock/orders/storeOrders'
import { localShopRecord, localShopsNear } from '../../../stock/shops/localShops'
import { answerStoreOrders } from '../../storeOrders'

const folder = '/customDesigns/Pelindor'
// params and goods_ids are JSON text, and both must name the same goods.
sample(`${folder}/order/orderSubmit`, {
  type: 'buy_now',
  params: JSON.stringify({ store_id: 301, goods_id: 3, num: 1 }),
  goods_ids: '[3]',
})
sample(`${folder}/order/detail`, { id: firstStoreOrder + 3 })
sample(`${folder}/order/detail`, { id: firstStoreOrder + 4, isShowPrice: 'close' })
sample(`${folder}/SelfPickupStoreManagement/index`, { form: 'order', shipping_type: 1 })

answerStoreOrders(storeOrderApi('pelindor'), 'pelindor', ({ mall }, { latitude, longitude }) =>
  localShopsNear(mall, { latitude, longitude }).map(({ one, metres }) => localShopRecord(one, metres)),
)
