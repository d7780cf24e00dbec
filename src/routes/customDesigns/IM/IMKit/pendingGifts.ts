import { storedRecord } from '@/platform/storage'
import { openTrades } from '@/utils/phone/openTrades'
import { hasMoney } from '@/utils/phone/pay'

/** A gift whose picture is still to be sent. */
export interface GiftSentNotice {
  gift: { logo?: string; image?: string; icon?: string }
  to_user_id: string
  eventId: string
  /** While it isn't known whether it was paid for: a payment may arrive when its page is long closed. */
  trade?: { id: number; madeAt: number }
}

const stored = storedRecord<GiftSentNotice[]>('pending_gift_message', () => [], { personal: true })
const patienceMs = 86_400_000

/** Gifts wait here until they are paid for and their chat has sent them, which it does when it shows. */
export const pendingGifts = {
  /** Takes the place of what was known of it. */
  keep(notice: GiftSentNotice) {
    pendingGifts.remove(notice)
    stored.set([...stored.get(), notice])
  },
  for: (to_user_id: string) => stored.get().filter((notice) => notice.to_user_id === to_user_id),
  remove: ({ eventId }: GiftSentNotice) =>
    stored.set(stored.get().filter((notice) => notice.eventId !== eventId)),
  /** Asks the mall where that isn't known, and forgets what nobody has paid for in a day. */
  async isPaid(notice: GiftSentNotice) {
    const { trade } = notice
    if (!trade) return true
    // Without a reply nobody knows, and it rejects.
    const isPaid = await hasMoney(trade.id)
    if (isPaid) {
      openTrades.end({ trade_id: trade.id })
      pendingGifts.keep({ ...notice, trade: undefined })
    } else if (Date.now() - trade.madeAt > patienceMs) pendingGifts.remove(notice)
    return isPaid
  },
}
