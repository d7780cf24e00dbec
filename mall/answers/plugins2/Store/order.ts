import { serviceOrderApi } from '@/modules/booking/orderApi'
import { checkoutRules } from '@/modules/orderKinds/checkoutRules'
import { answer } from '../../../engine'
import { sample } from '../../../engine/samples'
import { storeOf } from '../../../stock/orders/orders'
import { atCounter } from '../../../stock/orders/shopDelivery'
import { storeById } from '../../../stock/shops/stores'
import { create, preview, previewService } from '../../trade'

sample('/plugins2/Store/cart/index', {}, { title: '门店购物车' })
sample('/plugins2/Store/order/index', {
  type: 'buy_now',
  params: JSON.stringify({ goods_id: 1, num: 1, store_id: 1 }),
  goods_ids: '[1]',
})

sample('/plugins2/Store/choose-goods/index', { store_id: 1 })
sample('/plugins2/Store/choose-goods/index', { store_id: 2, type: 'short_video' })
sample('/plugins2/Store/dealPayment/index', { store_id: 1 }, { title: '门店收款码' })

/** Stores deliver within their town, and from 30 yuan. */
const delivery = { town: '杭州市', deliversFrom: 30 }

answer(serviceOrderApi.store.create, create)

answer(checkoutRules.Store.preview, ({ type, data }, visit) => {
  if (type === 'reserve_now') return previewService({ type, data }, visit)
  const shown = preview({ type, data: { ...data, marketing_type: 'Store' } }, visit)
  const storeId = storeOf(data)
  if (!storeId) return shown
  const { address } = storeById(visit.mall, storeId)
  return atCounter(shown, data, { address, ...delivery }, visit)
})
