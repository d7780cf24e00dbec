/*
 * Keeps the gifts on offer and a list of those given, starting with three between the seeded chat
 * people. Names, pictures and blocks come from the chat slice, so a giver is checked against the
 * same contacts as a writer. A caller asks `mayGive` before payment; `receiver` resolves both
 * members and groups.
 */
import { refuse, slice, type Mall } from '../../engine'
import { dayMs } from '../../engine/format'
import { chatPeople, chats } from './chats'

/** What members can give each other in their chats. */
const gifts = [
  { id: 1, name: '一支蜡烛', picture: '/static/goods/candle-rose.svg', cents: 100 },
  { id: 2, name: '热茶一杯', picture: '/static/goods/teacup-jade.svg', cents: 520 },
  { id: 3, name: '生日蛋糕', picture: '/static/goods/cake-cream.svg', cents: 1314 },
  { id: 4, name: '惊喜礼盒', picture: '/static/goods/giftbox-berry.svg', cents: 5200 },
  { id: 5, name: '小花瓶', picture: '/static/goods/vase-mist.svg', cents: 2000 },
  { id: 6, name: '水果篮', picture: '/static/goods/fruit-amber.svg', cents: 8800 },
] as const
export type Gift = (typeof gifts)[number]

interface Given {
  gift: Gift
  from: string
  /** A member, or a group's conversation. */
  to: string
  /**
   * In milliseconds, unlike the times of chat messages.
   */
  at: number
}

export class GiftBook {
  readonly gifts = gifts
  readonly given: Given[]

  constructor(private readonly mall: Mall) {
    const { shopper, promoter } = chatPeople
    const at = (days: number) => mall.now() - days * dayMs
    this.given = [
      { gift: gifts[1], from: promoter, to: shopper, at: at(1) },
      { gift: gifts[2], from: shopper, to: promoter, at: at(3) },
      { gift: gifts[0], from: chatPeople.chatty, to: shopper, at: at(9) },
    ]
  }

  find(id: number) {
    return gifts.find((gift) => gift.id === id) ?? refuse('礼物已下架')
  }

  /** Refuses before anybody pays: the gift's picture couldn't be sent. */
  mayGive(from: string, to: string) {
    // Called only for its refusal of an unknown receiver; the result isn't needed.
    this.receiver(to)
    if (this.mall.of(chats).contactsOf(to).blocked.has(from)) refuse('对方拒绝接收您的礼物')
  }

  /** Who gets it, as the log shows them. */
  receiver(to: string) {
    const all = this.mall.of(chats)
    // Cuts off the prefix `GROUP` to get the group's ID. If no such group exists, the search goes
    // on among the profiles and ends in the refusal there.
    const group = to.startsWith('GROUP') ? all.groupRoom(to.slice(5))?.group : undefined
    if (group) return { nickname: group.name, avatar_url: group.avatar }
    const { nick, avatar } = all.profile(to) ?? refuse('请选择收礼的人')
    return { nickname: nick, avatar_url: avatar }
  }
}

export const giftBook = slice((mall) => new GiftBook(mall))
