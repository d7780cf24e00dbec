import { defineStoreOrder } from '@/editions/storeOrders/defineStoreOrder'
import { localShop } from '../storeBuild'

export default defineStoreOrder(localShop)
