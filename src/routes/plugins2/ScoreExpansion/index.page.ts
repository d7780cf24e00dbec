import { amountOf, defineGrabPage } from '@/editions/redPackets/defineGrabPage'
import { scoreExpansionApi } from './api'

export default defineGrabPage({
  calls: scoreExpansionApi,
  // Points have no currency.
  money: String,
  account: '/plugins2/ScoreExpansion/redEnvelopes',
  view: ({ integral_name, grab_money, ...campaign }) => ({
    name: '红包',
    recordName: integral_name || '积分',
    figure: String(amountOf(campaign)),
    grabbed: grab_money,
    invites: true,
  }),
})
