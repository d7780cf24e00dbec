import { defineDocument } from '@/modules/document/defineDocument'
import { given } from '@/utils/server/failure'
import { leaderApi } from './api'

export default defineDocument({
  title: '服务协议',
  text: async () => (await given(leaderApi.offer())).dow_center_agreement,
})
