import { h } from 'vue'
import { defineCheckout } from '@/modules/checkout/defineCheckout'
import NamedDelivery from '@/modules/checkout/NamedDelivery.vue'
import { addressOf } from '@/modules/checkout/previewRows'
import { readOrder } from '@/modules/checkout/submitQuery'
import { static_img_url } from '@/utils/mall/mall'
import { withQuery } from '@/utils/page/withQuery'
import { pages } from '../activityCart'
import { fullDeliveryApi, type FullGiftPreview } from '../api'

const submitName = '去支付'
const activityOf = ({ extends_fields }: FullGiftPreview) => extends_fields?.FullGiftActivity ?? {}

export default withQuery({ params: '' }, ({ params }) =>
  defineCheckout({
    order: readOrder(params),
    type: 'cart',
    preview: fullDeliveryApi.preview,
    create: fullDeliveryApi.create,
    previews: 'once',
    remark: 'none',
    sendsAddress: true,
    submitName,
    delivery: (checkout) => h(NamedDelivery, { checkout }),
    body({ type, data }, preview) {
      const { latitude, longitude } = addressOf(preview) ?? {}
      return { type, data: { ...data, latitude, longitude } }
    },
    // The notice has said why.
    obstacle: (preview) => (activityOf(preview).not_allowed_create_order ? submitName : undefined),
    notice(preview) {
      const { message, not_allowed_create_order } = activityOf(preview)
      if (!message?.is_show_message) return undefined
      return {
        lines: message.message,
        picture: static_img_url('/addons/FullGiftActivity/messageIcon.png'),
        leads: not_allowed_create_order ? pages.shop : undefined,
      }
    },
  }),
)
