import { defineCakeOrders } from '@/modules/cakeOrders/defineCakeOrders'

export default defineCakeOrders()
