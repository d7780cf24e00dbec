import { defineLeaseCheckout } from '@/modules/lease/defineLeaseCheckout'

export default defineLeaseCheckout({
  successPage: '/customAddons2/AreaPartner/index',
  failPage: '/customAddons2/AreaPartner/goodsList',
})
