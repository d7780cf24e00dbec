import { defineLeaseGoods } from '@/editions/lease/defineLeaseGoods'
import { formatAddress } from '@/platform/pages'

const route = '/customAddons/LeaseMall/order/OrderSubmit'

export default defineLeaseGoods((lease_type) => formatAddress({ route, query: { lease_type } }))
