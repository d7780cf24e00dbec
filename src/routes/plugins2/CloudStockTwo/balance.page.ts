import { defineEarnings } from '@/editions/cloudStock/earnings'
import { cloudStockTwoApi } from './api'

export default defineEarnings(cloudStockTwoApi.index)
