import { defineDocument } from '@/modules/document/defineDocument'
import { given } from '@/utils/server/failure'
import { rebateIndexApi } from './api'

export default defineDocument({
  title: '活动规则',
  text: async () => (await given(rebateIndexApi.rules())).rules,
})
