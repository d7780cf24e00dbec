/*
 * Answers the gift calls of the chat: the list, the preview, the purchase and the log. Buying only
 * opens a bill; the gift enters the book when the bill's callback runs, and the log reads it from
 * there. Prices are kept in cents and become text on the way out.
 */
import { giftApi, GiftLogType } from '@/routes/customDesigns/IM/giftApi'
import { answer } from '../../../engine'
import { priceText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { giftBook } from '../../../stock/chat/gifts'
import { chatPeople } from '../../../stock/chat/chats'
import { bills } from '../../../stock/money/bills'

sample('/customDesigns/IM/my-gift', {}, { title: '我的礼物' })
sample('/customDesigns/IM/IMKit/components/IMChat/payment/index', { id: 2, to_user_id: chatPeople.promoter })

answer(giftApi.getGiftList, (_, visit) => ({
  list: visit
    .of(giftBook)
    .gifts.map(({ id, picture, cents }) => ({ id, cover_pic: picture, price: priceText(cents) })),
}))

answer(giftApi.preview, ({ id, to_user_id }, visit) => {
  const book = visit.of(giftBook)
  // The result is not used, so an objection has to come as a thrown refusal.
  book.mayGive(String(visit.user.user_id), to_user_id)
  const { name, picture, cents } = book.find(id)
  return { id, name, price: priceText(cents), logo: picture }
})

answer(giftApi.create, ({ id, to_user_id }, visit) => {
  const book = visit.of(giftBook)
  const { user_id } = visit.user
  // Asked again because a purchase can arrive without a preview.
  book.mayGive(String(user_id), to_user_id)
  const gift = book.find(id)
  // The callback puts the newest gift first and takes the time when it runs, not when the bill is
  // opened.
  const bill = visit
    .of(bills)
    .open(user_id, gift.cents, () =>
      book.given.unshift({ gift, from: String(user_id), to: to_user_id, at: visit.now }),
    )
  return { transaction: { trade_no: bill.no, trade_id: bill.id } }
})

answer(giftApi.getGiftLog, ({ type, ...page }, visit) => {
  const book = visit.of(giftBook)
  const me = String(visit.user.user_id)
  // A type other than sent is read as received.
  const side = type === GiftLogType.sent ? 'from' : 'to'
  return paged(
    book.given
      .filter((given) => given[side] === me)
      .map(({ gift, from, to, at }) => ({
        user: book.receiver(from),
        toUser: book.receiver(to),
        ...(from === chatPeople.promoter && { isVip: true }),
        pay_time: Math.floor(at / 1000),
        gift_name: gift.name,
        pay_money: priceText(gift.cents),
      })),
    page,
  )
})
