import { defineIncomeCentre, incomeTile } from '@/modules/ledger/defineIncomeCentre'
import { settledStatus, withUnit } from '@/modules/records/recordParts'
import { ShareholderFilter, shareholdersApi } from './api'

/** What shareholders get for the performance of their team. */
export default defineIncomeCentre({
  title: '股东团队业绩',
  info: shareholdersApi.centre,
  infoFirst: true,
  gate: ({ code, msg }) =>
    code === 0
      ? undefined
      : {
          content: msg || '您还不是股东，是否去申请？',
          confirmText: '去申请',
          leads: '/plugins3/ShareholderRecruit/index',
        },
  buttons: [{ name: '团队业绩', opens: '/plugins3/Shareholders/team_performance' }],
  tiles: ({ total_reward, settled_reward, unsettled_reward }) => [
    incomeTile('累计奖励', total_reward, 0),
    incomeTile('已结算', settled_reward, 1),
    incomeTile('未结算', unsettled_reward, 2),
  ],
  tabs: [
    {},
    { query: { type: ShareholderFilter.settled } },
    { query: { type: ShareholderFilter.unsettled } },
  ],
  list: shareholdersApi.rewards,
  key: ({ id }) => id,
  row: ({ start_time = '', end_time = '', ...reward }) => ({
    title: `${start_time} 至 ${end_time}`,
    status: settledStatus(reward.is_settlement === 1),
    lines: {
      团队业绩: withUnit(reward.team_achievement),
      奖励比例: withUnit(reward.rate, '%'),
      奖励金额: withUnit(reward.money),
    },
  }),
})
