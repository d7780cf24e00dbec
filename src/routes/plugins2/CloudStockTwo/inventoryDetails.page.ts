import { defineStockLog } from '@/modules/cloudStock/defineStockLog'

export default defineStockLog()
