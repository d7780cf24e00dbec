import { defineDocument } from '@/modules/document/defineDocument'
import { recruitmentOf } from '@/modules/recruitment/recruitmentOf'
import { addonCalls } from '@/utils/api/addons'

export default defineDocument({
  title: '商家入驻',
  text: async () => recruitmentOf(await addonCalls.Store.storeRecruit()).settings.dow_center_agreement,
})
