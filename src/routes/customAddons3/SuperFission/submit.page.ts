import { defineCheckout } from '@/modules/checkout/defineCheckout'
import { superFissionApi } from './api'

const { preview, create } = superFissionApi.order

export default defineCheckout({ preview, create, accepted: [0, -201], tagsTemplates: true })
