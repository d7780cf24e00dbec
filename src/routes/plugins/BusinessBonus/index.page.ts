import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import RecordPanel from '@/modules/records/RecordPanel.vue'
import { personOf } from '@/modules/records/recordParts'
import type { RecordContent } from '@/modules/records/types'
import { withQuery } from '@/utils/page/withQuery'
import { handleTime } from '@/utils/values/dates'
import {
  BonusShopType,
  type BusinessRewards,
  type BusinessUserRecord,
  type RewardQuery,
  type RoleInfo,
} from './api'
import RoleApplication from './RoleApplication.vue'
import { levelNameOf, rateText, roleOf, roles, type BusinessRole } from './roles'
import { useStanding } from './useStanding'

const periods = {
  '': '全部时间',
  today: '今天',
  one_week: '最近1周',
  two_week: '最近2周',
  one_month: '最近1个月',
  three_month: '最近3个月',
  six_month: '最近6个月',
  one_year: '最近1年',
}

const waiting = { name: '待结算', query: { bonus_status: 0 } } as const
const settled = { name: '已结算', query: { bonus_status: 1 } } as const
const allShops = { store_id: 0, store_type: 0, store_name: '全部门店/商户' }

function roleCard(
  role: BusinessRole,
  user: BusinessUserRecord,
  counts: RoleInfo['bonus_count'],
): RecordContent {
  const shops = (store_type: number) => `./myStore?store_type=${store_type}&type=${role.type}`
  return {
    title: levelNameOf(role, user.level_name),
    figures: counts,
    lines: {
      分红比例: rateText(user.bonus_rate),
      累计分红: user.history_bonus_amount ?? 0,
      招商门店: { text: user.store_number ?? 0, opens: shops(BonusShopType.store) },
      招商商户: { text: user.mch_number ?? 0, opens: shops(BonusShopType.merchant) },
    },
    actions: [{ name: '升级', opens: `./beBusinessUser?type=${role.type}` }],
  }
}

async function rewards({ role, ...query }: RewardQuery & { role?: number }): Promise<BusinessRewards> {
  const reply = await roleOf(Number(role)).calls.rewards({ ...query, add_order_goods: 1 })
  // The first page alone tells the total.
  const { bonus_amount_count: _, ...rows } = reply
  return query.page === 1 ? reply : rows
}

/** Bonuses for who brings stores and merchants into the mall; who doesn't yet applies in the same place. */
export default withQuery({ name: '', tab: 0 }, ({ name, tab }) => {
  const { load, shops } = useStanding()
  return defineLedger({
    title: name || '招商分红',
    info: load,
    infoFirst: true,
    reload: 'show',
    head: ({ user }) => ({ person: personOf(user) }),
    firstTab: ({ records = [] }) => (records[1] && !records[0] ? 1 : tab),
    tabs: ({ records = [], counts = [] }) =>
      roles.map((role) => {
        const record = records[role.type]
        const shown = { name: role.name, query: { role: role.type } }
        if (!record) return { ...shown, content: () => h(RoleApplication, { role }) }
        return {
          ...shown,
          panel: () => h(RecordPanel, { record: roleCard(role, record, counts[role.type]) }),
          caption: (_, { bonus_amount_count = 0 }: Partial<BusinessRewards>) =>
            `分红合计：${bonus_amount_count}`,
        }
      }),
    keepsFilters: true,
    filters: () => [
      { kind: 'choice', title: '结算状态', options: [waiting, settled], initial: 1 },
      {
        kind: 'choice',
        title: '门店/商户',
        placeholder: allShops.store_name,
        options: [allShops, ...(shops.data ?? [])].map(({ store_id, store_type, store_name }) => ({
          name: store_name,
          query: { store_id, store_type },
        })),
      },
      {
        kind: 'choice',
        title: '时间',
        options: Object.entries(periods).map(([time_value, words]) => ({
          name: words,
          query: { time_value },
        })),
      },
    ],
    list: rewards,
    row: (reward) => ({
      title: reward.store_name,
      time: handleTime(reward.created_at),
      amount: { text: `+${reward.bonus_amount ?? 0}`, tone: 'good' },
      status: { text: reward.bonus_status_text, tone: reward.bonus_status === 1 ? 'good' : 'waiting' },
      goods: reward.goods_list?.map(({ cover_pic, ...goods }) => ({ ...goods, pic_url: cover_pic })),
      lines: { 订单编号: reward.order_no, 订单金额: reward.pay_money },
    }),
  })
})
