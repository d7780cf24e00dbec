import { defineDocument } from '@/modules/document/defineDocument'
import { mallApi } from '@/utils/api'

export default defineDocument({
  title: '商家入驻',
  text: async () => (await mallApi.Store.storeRecruit()).settings.dow_center_agreement,
})
