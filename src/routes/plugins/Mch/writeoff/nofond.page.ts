import { defineComponent, h } from 'vue'
import NoPickupPage from '@/modules/writeOff/NoPickupPage.vue'

export default defineComponent({
  name: 'NoMerchantPickup',
  render: () => h(NoPickupPage, { picture: 'addons/Mch/nofond.png' }),
})
