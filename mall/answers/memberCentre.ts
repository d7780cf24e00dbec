import { favouriteStoreApi, vipApi } from '@/routes/plugins/pages/center/api'
import type { FavouriteStore } from '@/routes/plugins/pages/center/api'
import { mallApi } from '@/utils/api'
import { rechargeApi } from '@/utils/api/recharge'
import type { RechargeActivity } from '@/utils/api/recharge'
import { answer, refuse, slice } from '../engine'
import { priceText, timeText } from '../format'
import { paged } from '../paging'
import { memberLevels } from '../people'
import { recharges } from '../recharges'
import { sample } from '../samples'
import { wallet } from '../wallet'

sample('/plugins/pages/center/keep', {}, { title: '我的收藏' })
sample('/plugins/pages/center/vipCenter', {}, { title: '会员中心' })
sample('/plugins/pages/center/recharge/recharge', {}, { title: '余额充值' })
sample('/plugins/recharge_balance/index', {}, { title: '充值有礼' })

const favouriteStores = slice((): FavouriteStore[] => [
  {
    id: 1,
    logo_img: '/static/store/tea.svg',
    store_name: '青禾茶舍 · 文三店',
    praise: 5,
    sales_volume: 2316,
    address: '杭州市西湖区文三路 478 号',
    shop_status: 1,
    business_time_start: '09:30',
    business_time_end: '21:30',
  },
  {
    id: 2,
    store_name: '青禾生活馆 · 湖滨店',
    praise: 4,
    sales_volume: 1188,
    address: '杭州市上城区湖滨路 28 号',
    shop_status: 0,
    business_time_start: '10:00',
    business_time_end: '22:00',
  },
])

answer(favouriteStoreApi.list, (page, visit) => paged(visit.user ? visit.of(favouriteStores) : [], page))
answer(favouriteStoreApi.collect, ({ store_id, type }, visit) => {
  const stores = visit.of(favouriteStores)
  const index = stores.findIndex(({ id }) => id === Number(store_id))
  if (Number(type) === 0 && index >= 0) stores.splice(index, 1)
  return null
})

const rights: Record<number, { title: string; content: string }[]> = {
  2: [
    { title: '95 折', content: '全场商品享会员价' },
    { title: '生日礼', content: '生日当月送 200 积分' },
  ],
  3: [
    { title: '9 折', content: '全场商品享会员价' },
    { title: '分享赚', content: '好友下单，你得 8% 奖励' },
  ],
}

answer(vipApi.centre, (_, visit) => {
  const { user } = visit
  const higher = Object.entries(memberLevels).filter(([level]) => Number(level) > user.level)
  return {
    userInfo: { avatar_url: user.avatar_url, nickname: user.nickname, level_name: user.level_name },
    up_data: { level: user.level },
    balance: priceText(visit.of(wallet).holds(user.user_id, 'balance')),
    member_benefit_list: higher.map(([level, { name }]) => ({ name, memberBenefitList: rights[Number(level)] ?? [] })),
  }
})

const gifts: RechargeActivity = {
  give_cond: 0,
  give_desc: '赠送的余额和积分随充值到账，不可提现。',
  give_info: [
    { num: 200, data: [{ type: 'score', data: 100, name: '积分' }] },
    {
      num: 500,
      data: [
        { type: 'balance', data: 20, name: '元余额' },
        { type: 'coupon', data: [{ id: 2, name: '居家好物满减券', num: 1 }] },
      ],
    },
  ],
}

answer(mallApi.user.rechargeConfig, (_, visit) => ({
  config: {
    is_open_recharge: 1,
    min_recharge_num: 10,
    is_user_recharge_num: 1,
    active: gifts,
  },
  nums: [100, 200, 500],
  balance: visit.guest ? priceText(visit.of(wallet).holds(visit.guest.user_id, 'balance')) : '0.00',
}))

answer(rechargeApi.create, ({ money }, visit) => {
  const cents = Math.round(Number(money) * 100)
  if (!(cents >= 1000)) refuse('最少充值10元')
  const { id, no } = visit.of(recharges).open(visit.user.user_id, cents)
  return { trade_no: no, trade_id: id }
})

answer(mallApi.assets.balance.getIsPay, ({ trade_no }, visit) => ({
  is_pay: visit.of(recharges).find(trade_no)?.paidAt ? 1 : 0,
}))

answer(rechargeApi.records, ({ type = '', ...page }, visit) => {
  const entries = visit
    .of(wallet)
    .entries(visit.user.user_id, 'balance')
    .filter(({ kind }) => kind === 'recharge' && type !== 'gift')
  return paged(
    entries.map((entry) => ({
      id: entry.id,
      desc: entry.reason,
      change_type: 'add',
      change_num: priceText(entry.amount),
      current_num: priceText(entry.after),
      created_at: timeText(entry.time),
    })),
    page,
  )
})
