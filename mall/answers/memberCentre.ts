import { favouriteStoreApi } from '@/modules/shop/storeApi'
import { giftsFor } from '@/modules/recharge/gifts'
import { vipApi } from '@/routes/plugins/pages/center/api'
import { mallApi } from '@/utils/api'
import { rechargeApi, type RechargeActivity } from '@/utils/api/recharge'
import { answer, refuse } from '../engine'
import { dayMs, dayText, isBetween, priceText, readCents, timeText } from '../engine/format'
import { paged } from '../engine/paging'
import { memberLevels } from '../stock/people/people'
import { bills } from '../stock/money/bills'
import { coupons } from '../stock/money/coupons'
import { sample } from '../engine/samples'
import { favouriteStores } from '../stock/shops/storeReplies'
import { isOpen, openingHours, stores } from '../stock/shops/stores'
import { wallet } from '../stock/money/wallet'

sample('/plugins/pages/center/keep', {}, { title: '我的收藏' })
sample('/plugins/pages/center/vipCenter', {}, { title: '会员中心' })
sample('/plugins/pages/center/recharge/recharge', {}, { title: '余额充值' })
sample('/plugins/recharge_balance/index', {}, { title: '充值有礼' })

answer(favouriteStoreApi.list, (page, visit) => {
  const kept = visit.of(favouriteStores).get(visit.user.user_id)
  const rows = visit
    .of(stores)
    .filter(({ id }) => kept?.has(id))
    .map(({ id, name, praise, sold, address }) => ({
      ...openingHours,
      id,
      logo_img: `/static/store/${id}.svg`,
      store_name: name,
      praise: Math.round(praise),
      sales_volume: sold,
      address,
      shop_status: isOpen({ id }) ? 1 : 0,
    }))
  return paged(rows, page)
})
answer(favouriteStoreApi.collect, ({ store_id, type }, visit) => {
  const all = visit.of(favouriteStores)
  const kept = new Set(all.get(visit.user.user_id))
  if (type === 1) kept.add(store_id)
  else kept.delete(store_id)
  all.set(visit.user.user_id, kept)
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
    up_data: {
      level: user.level,
      ...(user.level > 1 && { user_level_expired: dayText(visit.now + 320 * dayMs) }),
    },
    balance: priceText(visit.of(wallet).holds(user.user_id, 'balance')),
    member_benefit_list: higher.map(([level, { name }]) => ({
      name,
      memberBenefitList: rights[Number(level)] ?? [],
    })),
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
  is_open_recharge_offline: 1,
  nums: [100, 200, 500],
  balance: visit.guest ? priceText(visit.of(wallet).holds(visit.guest.user_id, 'balance')) : '0.00',
}))

answer(rechargeApi.create, ({ money }, visit) => {
  const cents = readCents(money)
  if (!(cents >= 1000)) refuse('最少充值10元')
  const { user_id } = visit.user
  const { id, no } = visit.of(bills).open(user_id, cents, () => {
    const accounts = visit.of(wallet)
    accounts.credit(user_id, 'balance', cents, '余额充值', { kind: 'recharge' })
    for (const gift of giftsFor(Number(money), gifts)) {
      if (gift.type === 'coupon') {
        for (const coupon of gift.data) visit.of(coupons).add(user_id, coupon.id)
        continue
      }
      const units = gift.type === 'score' ? Number(gift.data) : readCents(gift.data)
      accounts.credit(user_id, gift.type, units, '充值赠送', { kind: 'gift' })
    }
  })
  return { trade_no: no, trade_id: id }
})

answer(mallApi.assets.balance.getIsPay, ({ trade_no }, visit) => ({
  is_pay: visit.of(bills).find(trade_no).paidAt ? 1 : 0,
}))

/** By the filter of the records. */
const recordKinds: Record<string, string[]> = {
  '': ['recharge', 'gift'],
  online: ['recharge'],
  gift: ['gift'],
}

answer(rechargeApi.records, ({ type = '', start_date, end_date, ...page }, visit) => {
  const entries = visit
    .of(wallet)
    .entries(visit.user.user_id, 'balance')
    .filter(
      ({ kind, time }) => recordKinds[type]?.includes(kind) && isBetween(dayText(time), start_date, end_date),
    )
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
