/*
 * Answers the list of O2O stores and sets up the shared store order calls for the 'dravik'
 * edition. Both take their stores from o2oStoresNear, so list and checkout agree on which stores
 * there are.
 */
import { storeOrderApi } from '@/editions/storeOrders/api'
import { o2oStoreApi } from '@/routes/customDesigns/DravikStore/api'
import { answer } from '../../../engine'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { firstO2oGoods } from '../../../stock/goods/o2oGoods'
import { firstStoreOrder } from '../../../stock/orders/storeOrders'
import { o2oStoresNear } from '../../../stock/shops/o2oStores'
import { answerStoreOrders } from '../../storeOrders'

const folder = '/customDesigns/DravikStore'
// The attribute id is the goods id times 100 plus 1, so goods 12 would give 1201.
sample(`${folder}/order/orderSubmit`, {
  type: 'buy_now',
  params: JSON.stringify({ attr_id: firstO2oGoods * 100 + 1, num: 1 }),
  goods_ids: JSON.stringify([firstO2oGoods]),
})
sample(`${folder}/order/detail`, { id: firstStoreOrder })
sample(`${folder}/order/detail`, { id: firstStoreOrder + 1 })
sample(`${folder}/order/detail`, { id: firstStoreOrder + 2 })
sample(`${folder}/SelfPickupStoreManagement/index`, { form: 'order', shipping_type: 2 })

answer(o2oStoreApi.list, (query, { mall }) => paged(o2oStoresNear(mall, query), query))

// Only the position is passed on, so nothing else in the place can influence which stores come
// back.
answerStoreOrders(storeOrderApi('dravik'), 'dravik', ({ mall }, { latitude, longitude }) =>
  o2oStoresNear(mall, { latitude, longitude }),
)
