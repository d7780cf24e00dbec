import { defineDocument } from '@/modules/document/defineDocument'
import { pemroseApi } from '../api'

export default defineDocument({
  title: '使用规则',
  text: async () => (await pemroseApi.scores())?.config?.rules,
})
