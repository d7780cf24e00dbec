import { defineDocument } from '@/modules/document/defineDocument'
import { given } from '@/utils/server/failure'
import { ploviApi } from '../api'

export default defineDocument({
  title: '规则说明',
  text: async () => (await given(ploviApi.rules())).detail,
  emptyText: '暂无说明',
})
