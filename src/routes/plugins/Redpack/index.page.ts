import { amountOf, defineGrabPage } from '@/editions/redPackets/defineGrabPage'
import { formatAddress } from '@/platform/pages'
import { moneyText } from '@/utils/values/money'
import { redpackApi } from './api'

export default defineGrabPage({
  calls: redpackApi,
  money: moneyText,
  account: '/plugins/Redpack/redEnvelopes',
  view({ redpack_name, rid: id, ...campaign }) {
    const name = redpack_name || '红包'
    const countsGrabs = campaign.is_show_red_envelope_num === 1
    return {
      name,
      recordName: name,
      figure: countsGrabs
        ? `可抢${name}总次数\n${campaign.limit_user_level_num ?? 0}次`
        : moneyText(amountOf(campaign)),
      grabbed: campaign.is_show_reward_amount === 1 ? campaign.grab_money : undefined,
      invites: campaign.is_show_invite_button === 1,
      goods:
        campaign.is_show_goods === 1
          ? formatAddress({ route: '/plugins/Redpack/activityGoods', query: { id } })
          : undefined,
    }
  },
})
