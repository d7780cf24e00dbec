import { defineDocument } from '@/modules/document/defineDocument'
import { ploviMerchantApi } from '../api'

export default defineDocument({
  title: '打赏规则',
  text: async () => (await ploviMerchantApi.giveRules()).detail,
  emptyText: '暂无说明',
})
