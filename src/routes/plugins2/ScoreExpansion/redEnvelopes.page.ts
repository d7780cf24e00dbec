import { defineRedpackAccount } from '@/editions/redPackets/defineRedpackAccount'
import { scoreExpansionApi } from './api'

export default defineRedpackAccount({
  load: scoreExpansionApi.log,
  name: '积分',
  unit: '',
  transfers: [
    { name: '转出', route: '/plugins2/ScoreExpansion/transferMoney' },
    { name: '转给好友', route: '/plugins2/ScoreExpansion/transferMoneyFriend' },
  ],
})
