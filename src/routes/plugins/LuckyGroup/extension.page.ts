/*
 * Shows the text on promotion that the server keeps as `content`.
 */
import { defineDocument } from '@/modules/document/defineDocument'
import { luckyGroupApi } from './api'

export default defineDocument({
  title: '推广说明',
  text: async () => (await luckyGroupApi.extension()).content,
})
