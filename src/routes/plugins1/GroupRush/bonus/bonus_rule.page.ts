import { defineDocument } from '@/modules/document/defineDocument'
import { groupRushApi } from '../api'

export default defineDocument({
  title: '奖金池规则',
  text: async () => (await groupRushApi.bonusPools_list({ page: 1 }, { showLoading: true })).top?.rules,
})
