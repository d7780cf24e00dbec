import { CardList, familyCardApi, type FamilyCardRecord } from '@/routes/plugins2/MembersCard/api'
import { answer, refuse, slice, type Mall, type Visit } from '../../engine'
import { dayMs, dayText, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { catalogue } from '../../stock/goods/goods'
import { demoPeople, people } from '../../stock/people/people'
import { stores } from '../../stock/shops/stores'

sample('/plugins2/MembersCard/mother_card_list/index', {}, { title: '亲友卡' })
sample('/plugins2/MembersCard/daughter_card_list/daughter_card_list')
sample('/plugins2/MembersCard/usage_list/usage_list', { id: 21 })

interface MemberCard {
  id: number
  ownerId: number
  name: string
  /** In per cent. */
  pays: number
  from: number
  until: number
}

/** What somebody got for the member card of another. */
interface FamilyCard {
  id: number
  card: MemberCard
  holderId: number
  from: number
}

interface Link {
  code: string
  card: MemberCard
  isForMany: boolean
}

class FamilyCards {
  private readonly cards: MemberCard[]
  private readonly links: Link[] = []
  private given: FamilyCard[]

  constructor(private readonly mall: Mall) {
    const now = mall.now()
    const { shopper, promoter } = demoPeople
    const card = (id: number, ownerId: number, name: string, pays: number, days: number): MemberCard => ({
      id,
      ownerId,
      name,
      pays,
      from: now - (365 - days) * dayMs,
      until: now + days * dayMs,
    })
    const old = card(13, shopper.user_id, '茶友年卡', 90, 200)
    const friends = card(14, promoter.user_id, '钻石会员年卡', 85, 300)
    this.cards = [
      card(11, shopper.user_id, '黄金会员年卡', 90, 320),
      card(12, shopper.user_id, '生活馆会员卡', 95, 180),
      old,
      card(15, shopper.user_id, '尝鲜会员卡', 95, -20),
      friends,
    ]
    this.given = [
      { id: 21, card: friends, holderId: shopper.user_id, from: now - 40 * dayMs },
      { id: 22, card: old, holderId: promoter.user_id, from: now - 25 * dayMs },
    ]
  }

  private stateOf(card: MemberCard): CardList {
    if (card.until < this.mall.now()) return CardList.lapsed
    return this.given.some((one) => one.card === card) ? CardList.given : CardList.kept
  }

  ofOwner(ownerId: number, state: number) {
    return this.cards.filter((card) => card.ownerId === ownerId && this.stateOf(card) === state)
  }

  /** Those that a person has got, and those that others have got from them. */
  around(userId: number) {
    return this.given.filter(({ card, holderId }) => [card.ownerId, holderId].includes(userId))
  }

  link(ownerId: number, cardId: number, isForMany: boolean) {
    const card = this.ofOwner(ownerId, CardList.kept).find(({ id }) => id === cardId)
    if (!card) return refuse('请先选择要赠送的会员卡')
    const link = { code: `QY${this.mall.nextId()}`, card, isForMany }
    this.links.push(link)
    return link
  }

  claim(userId: number, cardId: number, code: string) {
    const link = this.links.find((one) => one.code === code && one.card.id === cardId)
    if (!link || this.stateOf(link.card) === CardList.lapsed) return refuse('该亲友卡已失效')
    const holders = this.given.filter(({ card }) => card === link.card).map(({ holderId }) => holderId)
    if (link.card.ownerId === userId) refuse('不能领取自己赠送的亲友卡')
    if (holders.includes(userId)) refuse('您已领取过该亲友卡')
    if (holders.length && !link.isForMany) refuse('该亲友卡已被领取')
    const from = this.mall.now()
    this.given = [{ id: this.mall.nextId(), card: link.card, holderId: userId, from }, ...this.given]
    return null
  }

  recycle(ownerId: number, id: number) {
    const found = this.given.find((one) => one.id === id && one.card.ownerId === ownerId)
    if (!found) refuse('该亲友卡不能回收')
    this.given = this.given.filter((one) => one !== found)
  }
}

const familyCards = slice((mall) => new FamilyCards(mall))

function cardRecord({ id, name, pays, from, until }: MemberCard): FamilyCardRecord {
  return {
    id,
    name,
    background_url: '/static/addons/MembersCard/vipcard.png',
    discount: pays / 10,
    created_at: dayText(from),
    expired_at: dayText(until),
    is_recycle: 1,
  }
}

answer(familyCardApi.list, ({ type, ...page }, visit) =>
  paged(visit.of(familyCards).ofOwner(visit.user.user_id, type).map(cardRecord), page),
)

answer(familyCardApi.share, ({ card_give_id, type }, visit) => {
  const { code } = visit.of(familyCards).link(visit.user.user_id, card_give_id, type === '2')
  return { code }
})

answer(familyCardApi.claim, ({ card_give_id, code }, visit) =>
  visit.of(familyCards).claim(visit.user.user_id, Number(card_give_id), code),
)

answer(familyCardApi.familyCards, (page, visit) => {
  const { user_id } = visit.user
  const records = visit
    .of(familyCards)
    .around(user_id)
    .map(({ id, card, holderId, from }) => {
      const giver = holderId === user_id ? visit.of(people).byId(card.ownerId) : undefined
      return {
        ...cardRecord({ ...card, from }),
        id,
        ...(giver && {
          user: { user_id: giver.user_id, nickname: giver.nickname, avatar_url: giver.avatar_url },
        }),
        is_recycle: giver ? 1 : 0,
      }
    })
  return paged(records, page)
})

answer(familyCardApi.recycle, ({ id }, visit) => {
  visit.of(familyCards).recycle(visit.user.user_id, id)
  visit.msg = '已回收'
  return null
})

/** What has been paid with a card: one payment every ten days since it was got. */
function usagesOf({ from, card }: FamilyCard, visit: Visit) {
  const count = Math.floor((visit.now - from) / (10 * dayMs))
  return Array.from({ length: count }, (_, index) => {
    const goods = visit.of(catalogue).find(index * 3 + 1)
    const saved = Math.round((goods.price * (100 - card.pays)) / 100)
    const store = visit.of(stores)[index % 3]
    return {
      store_name: store?.name ?? '',
      pay_time: timeText(visit.now - (index * 10 + 2) * dayMs),
      goods: [
        {
          pic_url: goods.gallery[0],
          name: goods.name,
          goods_attr_name: goods.groups.length ? (goods.skus[0]?.label ?? '') : '',
          discount_money: priceText(saved),
          price: priceText(goods.price),
          num: 1,
        },
      ],
      pay_money: priceText(goods.price - saved),
    }
  })
}

answer(familyCardApi.usages, ({ id, month = '', ...page }, visit) => {
  const card = visit
    .of(familyCards)
    .around(visit.user.user_id)
    .find((one) => one.id === id)
  const usages = card ? usagesOf(card, visit) : refuse('亲友卡不存在')
  return paged(
    usages.filter(({ pay_time }) => pay_time.startsWith(month)),
    page,
  )
})
