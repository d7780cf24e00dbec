import { cloudStockApi } from '@/editions/cloudStock/api'
import { defineDocument } from '@/modules/document/defineDocument'
import { given } from '@/utils/server/failure'

/** What agents agree to before they give stock to somebody. */
export default defineDocument({
  title: '配货协议',
  text: async () => (await given(cloudStockApi.settings())).agreement_content,
})
