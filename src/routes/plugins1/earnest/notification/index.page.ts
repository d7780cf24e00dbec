import { defineDocument } from '@/modules/document/defineDocument'
import { earnestApi } from '../api'

export default defineDocument({
  title: '预售须知',
  text: async () => (await earnestApi.notice()).content,
})
