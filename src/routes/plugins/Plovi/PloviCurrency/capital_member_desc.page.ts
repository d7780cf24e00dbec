import { defineDocument } from '@/modules/document/defineDocument'
import { ploviApi } from '../api'

export default defineDocument({
  title: '规则说明',
  text: async () => (await ploviApi.rules()).detail,
  emptyText: '暂无说明',
})
