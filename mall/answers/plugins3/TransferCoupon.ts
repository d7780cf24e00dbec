/*
 * Lists the coupons that a member can give away and moves chosen ones to another member. The list
 * and the check before a transfer both use givableBy, so the same rule decides what is offered and
 * what is accepted.
 */
import { transferCouponApi } from '@/routes/plugins3/TransferCoupon/api'
import { answer, refuse } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { coupons, seededCopies } from '../../stock/money/coupons'
import { people } from '../../stock/people/people'

sample('/plugins3/TransferCoupon/index', { id: seededCopies.exchange }, { title: '优惠券转送' })

answer(transferCouponApi.list, (page, visit) => {
  const book = visit.of(coupons)
  return paged(
    book.givableBy(visit.user.user_id).map((copy) => book.record(copy)),
    page,
  )
})
answer(transferCouponApi.transfer, ({ user_coupon_ids, receive_user_id }, visit) => {
  const { user_id } = visit.user
  const book = visit.of(coupons)
  const receiver = visit.of(people).byId(receive_user_id) ?? refuse('会员不存在')
  if (receiver === visit.user) refuse('不能转送给自己')
  const givable = book.givableBy(user_id).map(({ user_coupon_id }) => user_coupon_id)
  // All ids are checked before the first coupon changes hands, so one bad id stops the whole
  // transfer and doesn't leave it half done.
  if (user_coupon_ids.some((id) => !givable.includes(id))) refuse('所选优惠券不可转送')
  for (const id of user_coupon_ids) book.hand(user_id, id, receiver.user_id)
  visit.msg = '转送成功'
  return null
})
