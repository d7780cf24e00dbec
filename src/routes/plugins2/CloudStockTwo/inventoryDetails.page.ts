import { defineStockLog } from '@/editions/cloudStock/defineStockLog'

export default defineStockLog()
