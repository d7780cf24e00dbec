import { storeWriteCouponApi, type GiftRecord } from '@/routes/plugins4/StoreWriteCoupons/api'
import { answer, refuse, slice, type Visit } from '../../engine'
import { dayMs, dayText, timeText } from '../../engine/format'
import { sample } from '../../engine/samples'
import { demoPeople, people, type Person } from '../../stock/people/people'
import { staffedStore, storeById } from '../../stock/shops/stores'

sample('/plugins4/StoreWriteCoupons/use_coupons', { id: 1 }, { title: '核销券' })
sample('/plugins4/StoreWriteCoupons/give', { id: 1 })
sample('/plugins4/StoreWriteCoupons/detail', { id: 1 })

interface WriteCoupon {
  id: number
  userId: number
  num: number
  used: number
  startsAt: number
  gifts: GiftRecord[]
}

function gift(person: Person, num: number, at: number, uses: readonly number[] = []): GiftRecord {
  const { nickname, avatar_url, user_id } = person
  const log = uses.map((time) => `${timeText(time)} 到店使用1次`)
  return { nickname, avatar_url, user_id, num, used_num: uses.length, created_at: timeText(at), log }
}

const writeCoupons = slice((mall) => {
  const now = mall.now()
  const friend = mall.of(people).byId(demoPeople.promoter.user_id)
  const own: WriteCoupon = {
    id: 1,
    userId: demoPeople.shopper.user_id,
    num: 10,
    used: 4,
    startsAt: now - 20 * dayMs,
    gifts: friend ? [gift(friend, 2, now - 12 * dayMs, [now - 8 * dayMs])] : [],
  }
  return [own]
})

function ownCoupon(id: number | string, visit: Visit) {
  const found = visit
    .of(writeCoupons)
    .find((one) => one.id === Number(id) && one.userId === visit.user.user_id)
  return found ?? refuse('核销券不存在')
}

function record({ id, num, used, startsAt }: WriteCoupon, visit: Visit) {
  return {
    id,
    name: '肩颈舒缓护理10次卡',
    store_name: storeById(visit.mall, staffedStore).name,
    num,
    used_num: used,
    start_at: dayText(startsAt),
    end_at: dayText(startsAt + 180 * dayMs),
  }
}

answer(storeWriteCouponApi.poster, ({ id }, visit) => ({
  ...record(ownCoupon(id, visit), visit),
  clerk_code: 8_800_000 + id,
  style_pic_url: '/static/ground/tea.svg',
}))
answer(storeWriteCouponApi.detail, ({ id }, visit) => {
  const coupon = ownCoupon(id, visit)
  return { ...record(coupon, visit), give_user_info: coupon.gifts }
})
answer(storeWriteCouponApi.give, ({ id, num, user_id }, visit) => {
  const coupon = ownCoupon(id, visit)
  const count = Number(num)
  const receiver = visit.of(people).byId(Number(user_id)) ?? refuse('会员不存在')
  if (receiver === visit.user) refuse('不能赠送给自己')
  if (!(count >= 1) || count > coupon.num - coupon.used) refuse('核销券数量不足')
  coupon.used += count
  coupon.gifts.unshift(gift(receiver, count, visit.now))
  visit.of(writeCoupons).push({
    ...coupon,
    id: visit.mall.nextId(),
    userId: receiver.user_id,
    num: count,
    used: 0,
    gifts: [],
  })
  visit.msg = '赠送成功'
  return null
})
