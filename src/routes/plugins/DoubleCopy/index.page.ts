import { defineTeamCentre } from '@/editions/teamBonus/defineTeamCentre'
import { doubleCopyApi } from './api'

export default defineTeamCentre({
  title: '双倍复制',
  api: doubleCopyApi,
  ways: () => [
    { name: '我的客户', icon: 'friends-o', opens: '/plugins/DoubleCopy/myClient' },
    { name: '已结算分红', icon: 'balance-list-o', opens: '/plugins/DoubleCopy/bonusDetail' },
  ],
})
