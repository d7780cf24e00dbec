/*
 * Serves the lease shop: two shelves of goods, and the shopper's history of activity rights. Both
 * shelves go through one function that differs only in the list it reads. The history comes from
 * the changes that leaseOrders keeps for the shopper.
 */
import { leaseMallApi } from '@/routes/customAddons/LeaseMall/api'
import { answer, type Visit } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { leaseGoods, leaseOrders } from '../../stock/orders/leaseOrders'

const folder = '/customAddons/LeaseMall'

sample(`${folder}/index`, {}, { title: '租赁商城' })
sample(`${folder}/activity`, {}, { as: 'newcomer' })
sample(`${folder}/activity`)
sample(`${folder}/goodsDetail/goodsDetail`, { goods_id: 47 })
sample(`${folder}/goodsDetail/goodsDetail`, { goods_id: 21, lease_type: 'activity' })
sample(`${folder}/order/OrderSubmit`, { params: JSON.stringify({ num: 1, attr_id: 4701 }) })

answer(leaseMallApi.carousel, () =>
  ['home', 'kitchen'].map((name) => ({ url: `/static/banner/${name}.svg` })),
)

/**
 * Each product is offered by its first sku alone. Without one, attr_id is 0 and the product's own
 * price is shown.
 */
const shelf = (name: 'platform' | 'activity', visit: Visit) =>
  leaseGoods(name, visit).map(({ id, name: goods_name, gallery, skus: [sku], price }) => ({
    goods_id: id,
    attr_id: sku?.id ?? 0,
    goods: { cover_pic: gallery[0], goods_name, price: priceText(sku?.price ?? price) },
  }))
answer(leaseMallApi.platformGoods, (page, visit) => paged(shelf('platform', visit), page))
answer(leaseMallApi.activityGoods, (page, visit) => paged(shelf('activity', visit), page))

answer(leaseMallApi.counts, ({ status, change_type, ...page }, visit) => {
  // A missing or empty change_type lets all changes through. The status is tested against
  // undefined instead, because 0 is a real choice here and means unsettled. An entry without a
  // change gets an empty change_type and the text of an activity order.
  const changes = visit
    .of(leaseOrders)
    .changesOf(visit.user.user_id)
    .filter(({ change }) => !change_type || change === change_type)
    .filter(({ isSettled }) => status === undefined || status === Number(isSettled))
  return paged(
    changes.map(({ id, no, time, price, change = '' }) => ({
      id,
      order_no: no,
      order_time: time,
      pay_money: price,
      type_text: change === 'add' ? '选购订单' : '活动订单',
      change_type: change,
      nums: '1',
    })),
    page,
  )
})
