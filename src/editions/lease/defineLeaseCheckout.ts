import { h } from 'vue'
import { choose } from '@/platform/choice'
import { withQuery } from '@/utils/page/withQuery'
import { defineCheckout } from '@/modules/checkout/defineCheckout'
import NamedDelivery from '@/modules/checkout/NamedDelivery.vue'
import { addressOf } from '@/modules/checkout/previewRows'
import { readOrder } from '@/modules/checkout/submitQuery'
import { leaseApi } from './leaseApi'

const takesPart = { text: '参与', value: { is_join_activity: 1 } }
const staysOut = { text: '暂不参与', value: { is_join_activity: 0 } }

/** The order page of an add-on that sells through the lease backend. */
export function defineLeaseCheckout(pages: { successPage?: string; failPage: string }) {
  return withQuery({ params: '', lease_type: '' }, ({ params, lease_type }) =>
    defineCheckout({
      ...pages,
      order: readOrder(params),
      preview: leaseApi.order.preview,
      create: leaseApi.order.create,
      close: (order_id) => leaseApi.order.close({ order_id }),
      previews: 'once',
      remark: 'none',
      sendsAddress: true,
      submitName: '去支付',
      delivery: (checkout) => h(NamedDelivery, { checkout }),
      body({ type, data }, preview) {
        const { latitude, longitude } = addressOf(preview) ?? {}
        return { type, data: { is_join_activity: 0, ...data, latitude, longitude } }
      },
      // Goods of an activity are bought with a right to take part; all others give one.
      ask:
        lease_type === 'activity'
          ? undefined
          : ({ comconfirm_content = '尊敬用户您好，恭喜获得参与活动权益' }) =>
              choose([takesPart, staysOut], { description: comconfirm_content }),
    }),
  )
}
