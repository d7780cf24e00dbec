import { defineDocument } from '@/modules/document/defineDocument'
import { given } from '@/utils/server/failure'
import { ploviMerchantApi } from '../api'

export default defineDocument({
  title: '打赏规则',
  text: async () => (await given(ploviMerchantApi.giveRules())).detail,
  emptyText: '暂无说明',
})
