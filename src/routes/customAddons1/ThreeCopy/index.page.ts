import { h } from 'vue'
import { defineIncomeCentre, incomeTile } from '@/modules/ledger/defineIncomeCentre'
import ProgressPanel from '@/modules/ledger/ProgressPanel.vue'
import { targetMark, teamBonusRow } from '@/editions/teamBonus/records'
import { threeCopyApi } from './api'

export default defineIncomeCentre({
  title: '三三复制',
  info: threeCopyApi.centre,
  infoFirst: true,
  marks: (member) => [targetMark(member), member.level_name],
  tiles: ({ total_bonus, settled_bonus, unsettled_bonus }) => [
    incomeTile('累计分红', total_bonus),
    incomeTile('已结算', settled_bonus),
    incomeTile('未结算', unsettled_bonus),
  ],
  ways: () => [
    { name: '我的客户', icon: 'friends-o', opens: '/customAddons1/ThreeCopy/myClient' },
    { name: '我的代理', icon: 'manager-o', opens: '/customAddons1/ThreeCopy/agentList' },
    { name: '已结算分红', icon: 'balance-list-o', opens: '/customAddons1/ThreeCopy/bonusDetail' },
    { name: '会员商品', icon: 'bag-o', opens: '/customAddons1/ThreeCopy/goods/list' },
  ],
  panel: ({ copy_num = 0, target_num = 0 }) =>
    target_num > 0
      ? h(ProgressPanel, {
          label: '达标进度',
          percent: Math.min(100, Math.floor((copy_num * 100) / target_num)),
          standing: `已推荐${copy_num}人，满${target_num}人达标`,
        })
      : undefined,
  tabs: [
    { name: '已结算', query: { status: 1 } },
    { name: '未结算', query: { status: 0 } },
  ],
  list: threeCopyApi.bonuses,
  limit: 10,
  row: teamBonusRow,
})
