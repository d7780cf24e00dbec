/*
 * Holds bound cards in memory for all users, newest first. Cards are looked up per user, so one
 * person can't reach another's by its id. A card signed for any payment has to be released before
 * it can be removed.
 */
import type { BankCard } from '@/modules/cards/bankCardApi'
import { PayType } from '@/utils/api/records/payment'
import { refuse, slice, type Mall } from '../../engine'
import { demoPeople } from '../people/people'

/** The add-ons that pay by card, as a card's page names them. */
export const cardAddons = [
  { id: 1, addons: 'JoinPay', name: '银行卡快捷支付', payType: PayType.joinPayCard },
  { id: 2, addons: 'HuifuPay', name: '汇付快捷支付', payType: PayType.huifuCard },
  { id: 3, addons: 'UnionPay', name: '银联快捷支付', payType: PayType.unionPayCard },
]

export interface HeldCard extends BankCard {
  userId: number
  mobile: string
  /** The pay types that it is signed for. */
  signedFor: number[]
}

type NewCard = Partial<HeldCard> & Pick<HeldCard, 'userId' | 'bank_card_no' | 'payer_name'>

/**
 * The last digit of a number picks the bank when none is named: 7 % 3 = 1 gives 江南银行.
 */
const banks = ['青禾银行', '江南银行', '云岭银行']

/** The cards that people have bound, and which payments each may make. */
export class BankCards {
  private all: HeldCard[] = []

  constructor(private readonly mall: Mall) {}

  of(userId: number) {
    return this.all.filter((card) => card.userId === userId)
  }

  own(userId: number, id: unknown) {
    return this.of(userId).find((card) => card.id === Number(id)) ?? refuse('银行卡不存在')
  }

  /** A card that is bound already stays the one that it is. */
  add(card: NewCard) {
    // Only the same user's cards are compared, so two people may bind the same number.
    const known = this.of(card.userId).find(({ bank_card_no }) => bank_card_no === card.bank_card_no)
    // The existing object is updated in place, so references to it stay valid.
    if (known) return Object.assign(known, card)
    const bank_name = card.bank_name || (banks[Number(card.bank_card_no.at(-1)) % banks.length] ?? '')
    // What stands before the spread is a default that `card` may replace, such as `id`; what
    // follows it overrides the card.
    const added: HeldCard = {
      mobile: '',
      signedFor: [],
      card_type: 'debit',
      id: this.mall.nextId(),
      ...card,
      bank_name,
      card_type_name: card.card_type_name || '储蓄卡',
      icon: '/static/bank/card.svg',
      back_image: '/static/bank/vipcard.svg',
    }
    this.all.unshift(added)
    return added
  }

  remove(card: HeldCard) {
    if (card.signedFor.length) refuse('请先解除快捷支付的绑定')
    // Compares by identity, so pass the object that `own` or `of` returned, not a copy.
    this.all = this.all.filter((one) => one !== card)
  }
}

export const bankCards = slice((mall) => {
  const cards = new BankCards(mall)
  const { user_id: userId, mobile } = demoPeople.shopper
  const holder = { userId, mobile, payer_name: '林小满' }
  cards.add({ ...holder, id: 1, bank_card_no: '6228480402564890018' })
  cards.add({ ...holder, id: 2, bank_card_no: '6217003810026896707' })
  const { joinPayCard, huifuCard, unionPayCard } = PayType
  // Signed for all three pay types, so `remove` refuses this one at first.
  cards.add({
    ...holder,
    id: 3,
    bank_card_no: '6222021202041234565',
    signedFor: [joinPayCard, huifuCard, unionPayCard],
  })
  return cards
})
