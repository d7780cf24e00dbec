import { defineLeaseCheckout } from '@/editions/lease/defineLeaseCheckout'

export default defineLeaseCheckout({
  successPage: '/customAddons2/AreaPartner/index',
  failPage: '/customAddons2/AreaPartner/goodsList',
})
