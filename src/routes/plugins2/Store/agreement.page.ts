import { defineDocument } from '@/modules/document/defineDocument'
import { recruitmentOf } from '@/modules/recruitment/recruitmentOf'
import { mallApi } from '@/utils/api'

export default defineDocument({
  title: '商家入驻',
  text: async () => recruitmentOf(await mallApi.Store.storeRecruit()).settings.dow_center_agreement,
})
