/*
 * Shows the agreement for merchants, which is part of the recruitment settings, once
 * `recruitmentOf` has gone over the reply.
 */
import { defineDocument } from '@/modules/document/defineDocument'
import { recruitmentOf } from '@/modules/recruitment/recruitmentOf'
import { merchantApi } from './api'

export default defineDocument({
  title: '服务协议',
  text: async () => recruitmentOf(await merchantApi.storeRecruit()).settings.dow_center_agreement,
})
