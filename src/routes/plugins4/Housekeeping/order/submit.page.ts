import { h, ref } from 'vue'
import { ServiceWay, serviceOrderApi, type ServicePreview } from '@/modules/booking/orderApi'
import { defineCheckout } from '@/modules/checkout/defineCheckout'
import { addressOf } from '@/modules/checkout/previewRows'
import { readOrder } from '@/modules/checkout/submitQuery'
import { resultRoute } from '@/modules/orderKinds/resultRoute'
import { usePage } from '@/platform/pages'
import type { SubmitRequest } from '@/utils/api/records/checkout'
import type { CallOptions } from '@/utils/server/contract'
import { given, Refusal } from '@/utils/server/failure'
import { withQuery } from '@/utils/page/withQuery'
import { reserveOrderApi } from '../api'
import { orderPage, serviceOrders } from '../serviceOrder'
import BookedTime from './BookedTime.vue'
import ServiceDelivery from './ServiceDelivery.vue'
import { offeredWay, orderWay, readWays } from './serviceWays'

const opened = { key: '', type: '', params: '', formatTime: '', good_id: '' }

/** A service is ordered: who comes or is visited, and when, was chosen on its own page. */
export default withQuery(opened, ({ key, type, params, formatTime, good_id }) => {
  const page = usePage()
  const isStore = key === 'Store'
  const api = serviceOrderApi[isStore ? 'store' : 'mall']
  const order = readOrder(params)
  const isLater = ref(false)
  let ways: ReturnType<typeof readWays> = []
  let isPriced = false

  async function preview(request: SubmitRequest, options?: CallOptions): Promise<ServicePreview> {
    try {
      const shown = await given(api.preview(request, options))
      isPriced = true
      const found = readWays(shown.shipping_type_list)
      if (found.length) ways = found
      const way = offeredWay(ways, request.data.shipping_type ?? orderWay.get())
      const is_address = way === ServiceWay.home ? 1 : 0
      return { ...shown, shipping_type_list: ways, shipping_type: way, is_address }
    } catch (failure) {
      // The service's own page no longer shows what can be had.
      if (!isPriced && failure instanceof Refusal) page.answer('refresh', undefined)
      throw failure
    }
  }

  const isBooked = ({ group_order_goods: [group] }: ServicePreview) =>
    group?.goods?.[good_id]?.reserve?.reserve_type === 1

  return defineCheckout({
    key: isStore ? 'Store' : undefined,
    type,
    order: { address_id: 0, ...order },
    preview,
    create: api.create,
    body: ({ data, ...request }, shown) => ({
      ...request,
      data: {
        ...data,
        ...(isLater.value && { select_time: null, tech_id: null }),
        mobile: addressOf(shown)?.mobile ?? '',
        service_type: data.shipping_type,
        shipping_type: '',
      },
    }),
    remark: 'each',
    remarkField: { label: '订单备注', placeholder: '请输入与商家协商一致的信息（选填）' },
    submitName: '去支付',
    paySource: isStore ? 6 : undefined,
    chosen: () => isLater.value,
    orderList: reserveOrderApi.list,
    successPage: `${serviceOrders}?tabIndex=0`,
    failPage: `${serviceOrders}?tabIndex=1`,
    results({ main_order_id, transaction, pay_success_page }) {
      orderWay.remove()
      const id = isStore ? main_order_id : transaction?.order_ids?.join()
      return { success: id ? orderPage(id) : resultRoute(pay_success_page) || undefined }
    },
    delivery: (checkout, shown) => h(ServiceDelivery, { checkout, preview: shown }),
    panel: (_, shown) =>
      isBooked(shown)
        ? h(BookedTime, {
            tech: shown.tech,
            time: formatTime,
            hasPerson: Boolean(order.tech_id),
            later: isLater.value,
            'onUpdate:later': (later: boolean) => (isLater.value = later),
          })
        : undefined,
  })
})
