import { defineAllotment } from '@/editions/cloudStock/defineAllotment'
import { openDialog } from '@/platform/dialogs'
import type { FoundMember } from '@/utils/api/records/account'
import AgentChooser from './AgentChooser.vue'

export default defineAllotment({
  receiver: { label: '用户', placeholder: '请输入用户ID/手机号' },
  least: ({ min_replenish }) => min_replenish,
  chooser: ({ goods_id, config }) =>
    config?.is_allow_select_user_allocation === 1
      ? (typed) => openDialog<FoundMember>(AgentChooser, { goodsId: goods_id, typed })
      : undefined,
})
