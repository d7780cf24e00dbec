/*
 * Shows the rules of the group purchase, or a fixed text where the server has none.
 */
import { defineDocument } from '@/modules/document/defineDocument'
import { luckyGroupApi } from './api'

export default defineDocument({
  title: '拼团规则',
  text: async () => (await luckyGroupApi.rules())?.content || '拼团描述',
})
