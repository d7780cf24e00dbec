import { defineComponent, h } from 'vue'
import NoPickupPage from '@/modules/writeOff/NoPickupPage.vue'

export default defineComponent(() => () => h(NoPickupPage, { picture: '/addons/Store/nofond.png' }))
