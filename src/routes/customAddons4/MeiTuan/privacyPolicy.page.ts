import { defineDocument } from '@/modules/document/defineDocument'
import { given } from '@/utils/server/failure'
import { meiTuanApi } from './api'

export default defineDocument({
  title: '授权登录协议',
  text: async () => (await given(meiTuanApi.authorisation())).agreement,
})
