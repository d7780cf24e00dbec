import { defineDocument } from '@/modules/document/defineDocument'
import { given } from '@/utils/server/failure'
import { ploviMerchantApi } from '../api'

export default defineDocument({
  title: '规则说明',
  text: async () => (await given(ploviMerchantApi.rules())).detail,
  emptyText: '暂无说明',
})
