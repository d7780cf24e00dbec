import { defineIncomeCentre, incomeTile } from '@/modules/ledger/defineIncomeCentre'
import { prizeRow } from '@/modules/records/prizeRow'
import { withUnit } from '@/modules/records/recordParts'
import { targetMark } from '@/editions/teamBonus/records'
import { handleTime } from '@/utils/values/dates'
import { ambrelApi } from './api'
import { marketPanel, orderLines } from './markets'

export default defineIncomeCentre({
  title: '双复制团队奖',
  info: ambrelApi.centre,
  infoFirst: true,
  marks: (member) => [targetMark(member), member.level_name],
  buttons: [
    { name: '我的市场', opens: '/customAddons1/AmbrelDoubleCopy/myClient' },
    { name: '已结算分红', opens: '/customAddons1/AmbrelDoubleCopy/bonusDetail' },
  ],
  rights: 'AmbrelDoubleCopy',
  tiles: ({ total_bonus, settled_bonus, unsettled_bonus }) => [
    incomeTile('累计分红', total_bonus),
    incomeTile('已结算', settled_bonus),
    incomeTile('未结算', unsettled_bonus),
  ],
  panel: (member) =>
    marketPanel(member, {
      names: ['1,2号市场', '1号市场', '2号市场'],
      opens: {
        orders: '/customAddons1/AmbrelDoubleCopy/performance_order_statistics',
        achievement: '/customAddons1/AmbrelDoubleCopy/performance_statistics',
      },
    }),
  tabs: [
    { name: '已结算', query: { status: 1 } },
    { name: '未结算', query: { status: 0 } },
  ],
  list: ambrelApi.bonuses,
  limit: 10,
  row: (bonus) => ({
    ...prizeRow.timed({ ...bonus, user_id: bonus.buy_uid }),
    time: `下单时间: ${handleTime(bonus.created_at)}`,
    lines: {
      ...orderLines(bonus),
      分红金额: { text: withUnit(bonus.bonus_money), tone: 'good' },
    },
  }),
})
