import { defineRedpackAccount } from '@/editions/redPackets/defineRedpackAccount'
import { addonCalls } from '@/utils/api/addons'

export default defineRedpackAccount({
  load: addonCalls.redpack.redpackindex,
  name: '红包',
  unit: '元',
  transfers: [{ name: '转账', route: '/plugins/Redpack/transferMoney' }],
})
