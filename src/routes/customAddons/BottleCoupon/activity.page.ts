import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { oneself } from '@/modules/records/recordParts'
import type { Figure, Shown } from '@/modules/records/types'
import { useRootStore } from '@/store/root'
import ActivityCard from './ActivityCard.vue'
import { bottleActivityApi, loadCapital } from './api'

/** An account of the add-on, with its log a tap away. */
const account = (home_type: string, title: string | undefined, value: Shown): Figure => ({
  title: title ?? '',
  value: value || 0,
  opens: `/plugins/pages/assets/currency/index?home_type=${home_type}&code=${home_type}`,
})

export default defineLedger({
  title: ({ coupon_name = '' }) => `${coupon_name}活动`,
  info: loadCapital,
  infoFirst: true,
  whenOff: 'notice',
  gate: ({ code, data }) =>
    code === 0 && !data?.is_enable ? { content: '活动未开启', showCancel: false } : undefined,
  reload: 'show',
  head: ({ wallet = {}, ...names }) => ({
    person: { ...oneself(`等级：${useRootStore().userInfo?.level_name || '-'}`), id: undefined },
    figures: [
      account('bottle_coupon', names.coupon_name, wallet.bottle_coupon),
      account('coin', names.coin_name, wallet.coin),
      account('quota', names.quota_name, wallet.quota),
    ],
    buttons: [{ name: '参加记录', opens: '/customAddons/BottleCoupon/joinInfo' }],
  }),
  list: bottleActivityApi.list,
  emptyText: '暂无活动',
  row: (activity, _, capital) => h(ActivityCard, { activity, capital }),
})
