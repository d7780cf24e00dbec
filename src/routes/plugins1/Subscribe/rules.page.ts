import { defineDocument } from '@/modules/document/defineDocument'
import { subscribeApi } from './api'

export default defineDocument({
  title: '活动规则',
  text: async () => (await subscribeApi.rules()).rules,
})
