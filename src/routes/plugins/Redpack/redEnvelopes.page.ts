import { defineRedpackAccount } from '@/editions/redPackets/defineRedpackAccount'
import { redpackAccountApi } from './api'

export default defineRedpackAccount({
  load: redpackAccountApi.redpackindex,
  name: '红包',
  unit: '元',
  transfers: [{ name: '转账', route: '/plugins/Redpack/transferMoney' }],
})
