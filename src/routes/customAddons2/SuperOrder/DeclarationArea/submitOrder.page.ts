import { h } from 'vue'
import { defineCheckout } from '@/modules/checkout/defineCheckout'
import { declarationApi } from '../api'
import DeclarationDetails from './DeclarationDetails.vue'

const centre = '/customAddons2/SuperOrder/My/index'

export default defineCheckout({
  preview: declarationApi.preview,
  create: declarationApi.create,
  accepted: [0, -201],
  tagsTemplates: true,
  successPage: centre,
  failPage: centre,
  panel: (checkout, preview) => h(DeclarationDetails, { checkout, preview }),
  remark: 'each',
  body: ({ type, data }, { manage_info, sale_info }) => ({
    type,
    data: {
      // Also those whom the buyer belongs to.
      manage_id: manage_info?.id,
      sale_id: sale_info?.id,
      ...data,
    },
  }),
})
