import { defineEarnings } from '@/editions/cloudStock/earnings'
import { addonCalls } from '@/utils/api/addons'

export default defineEarnings(addonCalls.cloud_stock_two.index)
