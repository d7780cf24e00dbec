import { defineDocument } from '@/modules/document/defineDocument'
import { meiTuanApi } from './api'

export default defineDocument({
  title: '授权登录协议',
  text: async () => (await meiTuanApi.authorisation()).agreement,
})
