import { defineDocument } from '@/modules/document/defineDocument'
import { given } from '@/utils/server/failure'
import { earnestApi } from '../api'

export default defineDocument({
  title: '预售须知',
  text: async () => (await given(earnestApi.notice())).content,
})
