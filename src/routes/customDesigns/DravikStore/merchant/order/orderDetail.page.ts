import { h } from 'vue'
import orderAddresso2o from '@/components/orderAddresso2o.vue'
import { defineSellerOrder } from '@/modules/backOffice/defineSellerOrder'
import { sellerOrder } from '@/modules/backOffice/sellerOrder'
import { askToHandOut } from '@/modules/orders/afterSales'
import type { OrderButton } from '@/modules/orders/orderButtons'
import { goodsLink } from '@/modules/orders/orderLinks'
import { orderTime } from '@/modules/orders/orderRows'
import { toast } from '@/platform/toast'
import { OrderStatus, ShippingType } from '@/utils/api/records/order'
import { withQuery } from '@/utils/page/withQuery'
import { merchantOrderApi } from '../api'

const deliver: OrderButton = {
  key: 'deliver',
  name: '确认送达',
  look: 'main',
  async act({ id }, { changed }) {
    if (!(await askToHandOut(load(id), '确认送达', '确认商品已送达？'))) return
    await merchantOrderApi.takeDelivery({ id }, { showLoading: true })
    toast('确认送达成功')
    await changed()
  },
}

async function load(id: number) {
  const { order, ...texts } = await merchantOrderApi.detail({ id }, { showLoading: true })
  return {
    ...order,
    ...texts,
    order_source: 'Store',
    order_status_list: { [OrderStatus.awaitingPickup]: '待自提' },
    // What hasn't happened yet has its line all the same.
    sign_time: orderTime(order.sign_time) ?? '-',
    finish_time: orderTime(order.finish_time) ?? '-',
  }
}

export default withQuery({ id: 0 }, ({ id }) =>
  defineSellerOrder({
    load: () => load(id),
    reload: 'show',
    order(order) {
      const content = sellerOrder(order, '/customDesigns/DravikStore/merchant/order/refundDetail')
      const pages = order.detail.map((line) => ({ opens: goodsLink(line, order) }))
      return { ...content, goods: content.goods?.map((line, index) => ({ ...pages[index], ...line })) }
    },
    panel: ({ mall_name, shipping_type, dravik_store, latitude, longitude }) =>
      shipping_type === ShippingType.pickup
        ? h(orderAddresso2o, {
            name: mall_name,
            shippingTypeList: [{ id: ShippingType.pickup, name: '到店自提' }],
            info: { dravik_store, latitude, longitude },
          })
        : undefined,
    buttons: ({ order_status, shipping_type }) =>
      order_status === OrderStatus.paid && shipping_type !== ShippingType.pickup ? [deliver] : [],
  }),
)
