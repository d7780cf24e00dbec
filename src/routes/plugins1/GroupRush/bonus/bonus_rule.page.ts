import { defineDocument } from '@/modules/document/defineDocument'
import { mallApi } from '@/utils/api'

export default defineDocument({
  title: '奖金池规则',
  text: async () => (await mallApi.GroupRush.bonusPools_list({ page: 1 }, { showLoading: true })).top.rules,
})
