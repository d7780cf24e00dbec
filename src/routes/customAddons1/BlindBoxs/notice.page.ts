import { blindBoxs } from '@/editions/blindBox/editions'
import { defineDocument } from '@/modules/document/defineDocument'
import { given } from '@/utils/server/failure'

export default defineDocument({
  title: '须知',
  text: async () => (await given(blindBoxs.api.notice())).content,
})
