import { clerkApi, type ClerkLogRow } from '@/routes/plugins/Clerk/api'
import { answer, type Visit } from '../../engine'
import { dayMs, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { people, profileOf } from '../../stock/people/people'
import { staffedStore } from '../../stock/shops/stores'
import { writeOffs, type WriteOff } from '../../stock/orders/writeOffs'

sample('/plugins/Clerk/index', {}, { title: '核销中心' })
sample('/plugins/Clerk/index', {}, { as: 'newcomer' })
sample('/plugins/Clerk/detail')
sample('/plugins/Clerk/detail', { tabIndex: 1 })

answer(clerkApi.home, (_, visit) => ({ info: profileOf(visit.of(writeOffs).caller(visit)) }))

function orderRow({ order, at }: WriteOff, visit: Visit): ClerkLogRow {
  const { user_id, nickname, avatar_url } = visit.of(people).byId(order.userId) ?? {}
  return {
    verify_type: 1,
    scan_type: '订单自提',
    user_id,
    nickname,
    avatar_url,
    orderinfo: order.price.lines.map(({ name, picture, price }) => ({
      goods_name: name,
      pic_url: picture,
      goods_price: priceText(price),
    })),
    order_no: order.no,
    created_at: timeText(at),
  }
}

/** Coupons and cards of the last weeks. */
function ticketRows(visit: Visit): ClerkLogRow[] {
  const at = (days: number) => timeText(visit.now - days * dayMs)
  const { user_id: id = 0, nickname = '', avatar_url } = visit.of(people).all[2] ?? {}
  return [
    {
      pic: '',
      money: '50.00',
      title: '50 元电子券',
      clerk_nums: 1,
      commission: '2.50',
      created_at: at(24),
      electron_coupon_user: { id, nickname, avatar_url },
    },
    {
      pic: '/static/goods/tin-sage.svg',
      name: '茶艺体验次卡',
      clerk_nums: 2,
      commission: '6.00',
      created_at: at(30),
    },
  ]
}

answer(clerkApi.log, ({ type, ...page }, visit) => {
  const clerk = visit.of(writeOffs).caller(visit)
  const own = visit.of(writeOffs).all.filter((one) => one.clerk === clerk)
  if (type !== 'goods') return paged([...own.map((one) => orderRow(one, visit)), ...ticketRows(visit)], page)
  const goods = own.flatMap(({ order }) => order.price.lines)
  return paged(
    goods.map(({ name, picture, price, count }) => ({
      goods_name: name,
      pic_url: picture,
      price: priceText(price),
      num: count,
    })),
    page,
  )
})

answer(clerkApi.clerk, ({ clerk_code }, visit) => {
  visit.of(writeOffs).caller(visit)
  visit.of(writeOffs).write(clerk_code, staffedStore)
  visit.msg = '核销成功'
  return null
})
