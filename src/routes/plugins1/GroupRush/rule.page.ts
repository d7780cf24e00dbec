import { defineDocument } from '@/modules/document/defineDocument'
import { given } from '@/utils/server/failure'
import { groupRushApi } from './api'

export default defineDocument({
  title: '活动规则',
  text: async () => (await given(groupRushApi.rules())).rules,
})
