import { cloudStockApi } from '@/editions/cloudStock/api'
import { defineEarnings } from '@/editions/cloudStock/earnings'

export default defineEarnings(cloudStockApi.index)
