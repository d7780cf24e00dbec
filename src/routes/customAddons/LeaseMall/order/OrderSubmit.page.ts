import { defineLeaseCheckout } from '@/editions/lease/defineLeaseCheckout'

export default defineLeaseCheckout({ failPage: '/customAddons/LeaseMall/index' })
