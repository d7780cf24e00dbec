import { defineCakeOrders } from '@/editions/cakeOrders/defineCakeOrders'

export default defineCakeOrders('Cake')
