import { defineDocument } from '@/modules/document/defineDocument'
import { groupRushApi } from './api'

export default defineDocument({
  title: '活动规则',
  text: async () => (await groupRushApi.rules()).rules,
})
