import { defineRedpackAccount } from '@/editions/redPackets/defineRedpackAccount'
import { mallApi } from '@/utils/api'

export default defineRedpackAccount({
  load: mallApi.redpack.redpackindex,
  name: '红包',
  unit: '元',
  transfers: [{ name: '转账', route: '/plugins/Redpack/transferMoney' }],
})
