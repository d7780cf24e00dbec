import { defineDocument } from '@/modules/document/defineDocument'
import { rebateIndexApi } from './api'

export default defineDocument({
  title: '活动规则',
  text: async () => (await rebateIndexApi.rules()).rules,
})
