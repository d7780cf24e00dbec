import { defineDocument } from '@/modules/document/defineDocument'
import { ploviMerchantApi } from '../api'

export default defineDocument({
  title: '规则说明',
  text: async () => (await ploviMerchantApi.rules()).detail,
  emptyText: '暂无说明',
})
