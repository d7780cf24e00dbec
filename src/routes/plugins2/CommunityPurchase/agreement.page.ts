import { defineDocument } from '@/modules/document/defineDocument'
import { leaderApi } from './api'

export default defineDocument({
  title: '服务协议',
  text: async () => (await leaderApi.offer()).dow_center_agreement,
})
