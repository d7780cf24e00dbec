import { defineDocument } from '@/modules/document/defineDocument'
import { tessrinApi } from './api'

export default defineDocument({
  title: '资金会员须知',
  text: async () => (await tessrinApi.notice())?.detail,
  emptyText: '暂无说明',
})
