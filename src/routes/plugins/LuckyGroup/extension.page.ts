import { defineDocument } from '@/modules/document/defineDocument'
import { given } from '@/utils/server/failure'
import { luckyGroupApi } from './api'

export default defineDocument({
  title: '推广说明',
  text: async () => (await given(luckyGroupApi.extension())).content,
})
