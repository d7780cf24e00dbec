import { defineDocument } from '@/modules/document/defineDocument'
import { given } from '@/utils/server/failure'
import { subscribeApi } from './api'

export default defineDocument({
  title: '活动规则',
  text: async () => (await given(subscribeApi.rules())).rules,
})
