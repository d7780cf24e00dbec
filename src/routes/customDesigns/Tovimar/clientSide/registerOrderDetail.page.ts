import { h } from 'vue'
import { defineOrderPage } from '@/modules/orders/defineOrderPage'
import { useMall } from '@/utils/mall/mall'
import { withQuery } from '@/utils/page/withQuery'
import { given } from '@/utils/server/failure'
import { clinicOrderApi } from '../api'
import RegistrationCards from './RegistrationCards.vue'
import { pageButtons, stateOf } from './registrations'

export default withQuery({ id: 0, clerk_code: '' }, ({ id: order_id, clerk_code }) => {
  let code = clerk_code
  const page = defineOrderPage({
    async load() {
      const order = await given(clinicOrderApi.detail({ order_id }))
      code ||= order.clerk_code ?? ''
      return { ...order, clerk_code: code }
    },
    order: (order) => ({ status: stateOf(order) }),
    panel: (order) => h(RegistrationCards, { order }),
    buttons: pageButtons,
  })
  // Without the mall's colour behind the state where the mall has to hide what it says.
  return () => h('div', { style: useMall().hiddenSpecialInfo ? '--accent-ground: #8a9099' : '' }, h(page))
})
