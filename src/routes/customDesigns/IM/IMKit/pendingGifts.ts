import { storedRecord } from '@/platform/storage'

/** A gift that was paid for and whose picture is still to be sent. */
export interface GiftSentNotice {
  gift: { logo?: string; image?: string; icon?: string }
  to_user_id: string
  eventId: string
}

const stored = storedRecord<GiftSentNotice[]>('pending_gift_message', () => [], { personal: true })

/** Paid gifts wait here until their chat has sent them, which it does when it shows. */
export const pendingGifts = {
  add: (notice: GiftSentNotice) => stored.set([...stored.get(), notice]),
  for: (to_user_id: string) => stored.get().filter((notice) => notice.to_user_id === to_user_id),
  remove: ({ eventId }: GiftSentNotice) =>
    stored.set(stored.get().filter((notice) => notice.eventId !== eventId)),
}
