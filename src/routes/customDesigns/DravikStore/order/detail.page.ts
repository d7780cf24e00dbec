import { defineStoreOrder } from '@/editions/storeOrders/defineStoreOrder'
import { o2oStore } from '../storeBuild'

export default defineStoreOrder(o2oStore)
