import { h } from 'vue'
import krEmpty from '@/components/krEmpty.vue'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { oneself } from '@/modules/records/recordParts'
import RecordPanel from '@/modules/records/RecordPanel.vue'
import { operatingDividendsApi, Role, type DividendInfo } from './api'
import CycleCard from './CycleCard.vue'

const roles = [
  { name: '事业合伙人', role: Role.partner, list: operatingDividendsApi.getListData },
  { name: '运营中心', role: Role.operation, list: operatingDividendsApi.getRewardList },
].map(({ name, role, list }) => ({
  name,
  role,
  own: ledgerList({ list, limit: 5, row: (cycle) => h(CycleCard, { cycle, role }) }),
}))
const noCycles = { content: () => h(krEmpty) }

function rolesOf({ is_partner, is_operation }: Partial<DividendInfo>) {
  return roles.filter(({ role }) => (role === Role.partner ? is_partner : is_operation))
}

function UpgradeConditions({ wait_aduit, conditions = [] }: NonNullable<DividendInfo['upgrade_info']>) {
  const lines = conditions.map(({ text, result }, index) => [
    `${index + 1}、${text || '--'}`,
    result ? { text: '✓ 已满足', tone: 'good' as const } : { text: '✕ 未满足', tone: 'bad' as const },
  ])
  return h(RecordPanel, {
    record: {
      title: '同时满足以下条件即可升级至事业合伙人',
      status: wait_aduit ? { text: '已达标--待审核', tone: 'waiting' } : undefined,
      lines: Object.fromEntries(lines),
    },
  })
}

export default defineLedger({
  title: '运营分红',
  info: operatingDividendsApi.getUserInfo,
  infoFirst: true,
  whenOff: 'notice',
  head: (info) => ({
    person: {
      ...oneself(info.level_name || '--', ...rolesOf(info).map(({ name }) => name)),
      id: info.user_id ?? '',
    },
    ...(info.upgrade_info?.enable_upgrade_condition && {
      figures: info.is_partner
        ? [
            { title: '分享成功', value: info.share_rows || 0 },
            { title: '转发成功', value: info.forward_rows || 0 },
          ]
        : [],
      buttons: [{ name: '查看详情', opens: '/customAddons4/OperatingDividends/myFriends' }],
    }),
  }),
  panel: ({ is_partner, upgrade_info }) =>
    upgrade_info?.enable_upgrade_condition && !is_partner ? UpgradeConditions(upgrade_info) : undefined,
  tabs: (info) => {
    const held = info.enable_frontend_turnover_detail === 1 ? rolesOf(info) : []
    return held.length ? held : [noCycles]
  },
  reload: 'show',
})
