import { defineDocument } from '@/modules/document/defineDocument'
import { addonCalls } from '@/utils/api/addons'

export default defineDocument({
  title: '奖金池规则',
  text: async () =>
    (await addonCalls.GroupRush.bonusPools_list({ page: 1 }, { showLoading: true })).top.rules,
})
