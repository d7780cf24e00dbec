/*
 * Lets members pass coupons on, either straight to another member or by putting them up for
 * somebody to take. The mall's and the stores' calls get the same handlers over one stock of
 * coupons. Putting up answers ids of offerings, and those are what the later calls for looking at
 * and taking them expect. Giving and taking work through their ids one at a time and answer only
 * the failures.
 */
import { givable, GiveType, mallGifts, storeGifts, type FailedGift } from '@/routes/plugins/pages/coupon/api'
import { CouponFromType, CouponGivingStatus } from '@/utils/api/records/coupon'
import { answer, refuse, Refused } from '../engine'
import { paged } from '../engine/paging'
import { sample } from '../engine/samples'
import { coupons, seededCopies, seededOfferings } from '../stock/money/coupons'
import { people } from '../stock/people/people'

sample('/plugins/pages/coupon/gift', { selectId: seededCopies.category })
sample('/plugins/pages/coupon/gift', { current: 1 })
const { open, tea, mugs } = seededOfferings
sample('/plugins/pages/coupon/type2', { shareIds: JSON.stringify([tea, open, mugs]) })

// The mall's own are given through links, those of its stores straight to a member.
answer(givable, ({ from_type, ...page }, visit) => {
  const book = visit.of(coupons)
  const found = book
    .givableBy(visit.user.user_id)
    .map((copy) => book.record(copy))
    .filter((copy) => copy.from_type === from_type)
  const isStores = from_type === CouponFromType.store
  return { ...paged(found, page), give_type: isStores ? GiveType.member : GiveType.link }
})

/** Does what can be done, and answers the rest with the reasons. */
function oneByOne(ids: readonly number[], work: (id: number) => unknown): FailedGift[] {
  // A success adds nothing to the list. With ids 5 and 6, where 6 is refused, the answer is one
  // entry for 6, while 5 stays done; an empty list means that all went through.
  return ids.flatMap((id) => {
    try {
      work(id)
      return []
    } catch (failure) {
      // Only a refusal is a result for the member. Anything else is passed on and ends the loop.
      if (!(failure instanceof Refused)) throw failure
      return [{ id, msg: failure.message }]
    }
  })
}

for (const gifts of [mallGifts, storeGifts]) {
  answer(gifts.give, ({ user_coupon_ids, receive_user_id }, visit) => {
    const receiver = visit.of(people).byId(receive_user_id) ?? refuse('会员不存在')
    // Compared by identity, before any coupon changes hands.
    if (receiver === visit.user) refuse('不能转赠给自己')
    return oneByOne(user_coupon_ids, (id) => visit.of(coupons).hand(visit.user.user_id, id, receiver.user_id))
  })
  answer(gifts.putUp, ({ user_coupon_ids }, visit) =>
    user_coupon_ids.map((id) => visit.of(coupons).putUp(visit.user.user_id, id).id),
  )
  answer(gifts.offered, ({ coupon_share_log_ids }, visit) => {
    const { user_id } = visit.user
    const book = visit.of(coupons)
    const offerings = coupon_share_log_ids.map((id) => book.offering(id))
    // The first offering decides whose name is shown for the whole list; without offerings it is
    // the visitor.
    const giver = visit.of(people).byId(offerings[0]?.copy.userId ?? user_id)
    return {
      list: offerings.map((offering) => {
        const { coupon_id, coupon, store_id, from_type } = book.record(offering.copy)
        const { receive_user_id, get_user_coupon_id } = book.offeringStanding(offering)
        // A copy with a successor has already been taken by somebody.
        const giving_status = offering.copy.successor ? CouponGivingStatus.taken : CouponGivingStatus.offered
        const log = { log_id: offering.id, giving_status, receive_user_id, get_user_coupon_id }
        return { ...log, coupon_id, coupon, store_id, from_type }
      }),
      userInfo: giver && { id: giver.user_id, nickname: giver.nickname, avatar_url: giver.avatar_url },
    }
  })
  answer(gifts.take, ({ coupon_share_log_ids }, visit) =>
    oneByOne(coupon_share_log_ids, (id) => visit.of(coupons).take(visit.user.user_id, id)),
  )
}
