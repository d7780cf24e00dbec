import type { Conversation, Message } from '@/modules/chat/records'
import { pickedFile } from '@/platform/fileInput'
import { readFromWeb } from '@/platform/files'
import { toast } from '@/platform/toast'
import { deliverAgain, receiverOf, sendImageMessage } from './sending'
import { pendingGifts, type GiftSentNotice } from '../../pendingGifts'

/** Those that are on their way just now. */
const sending = new Set<string>()

async function pictureOf({ gift }: GiftSentNotice) {
  const address = gift.logo || gift.image || gift.icon
  if (!address) return undefined
  const file = await readFromWeb(address)
  const name = new URL(address, location.href).pathname.split('/').at(-1) || 'gift.jpg'
  // Some file hosts know no kinds.
  const type = file.type.startsWith('image/') ? file.type : 'image/jpeg'
  return pickedFile(new Blob([file], { type }), name)
}

async function send(notice: GiftSentNotice, conversation: Conversation, messages: readonly Message[]) {
  const mark = notice.eventId
  const earlier = messages.find((message) => message.mark === mark)
  // The person is sending it again just now.
  if (earlier?.status === 'unSend') return
  // It may have arrived without a reply: the same message can't arrive twice.
  if (earlier?.status === 'fail') await deliverAgain(conversation, earlier)
  if (!earlier) await sendImageMessage(conversation, await pictureOf(notice), { skipCheck: true, mark })
  pendingGifts.remove(notice)
}

/** Nobody should think that a gift was paid for in vain. */
export function tellOfWaitingGifts(conversation: Conversation) {
  if (pendingGifts.for(receiverOf(conversation)).some(({ trade }) => !trade))
    toast('礼物暂未送达，再次打开聊天时会自动发送')
}

/** Sends the pictures of the gifts that were paid for in this chat. What fails waits for the chat's next visit. */
export async function sendGifts(conversation: Conversation, messages: readonly Message[]) {
  const receiver = receiverOf(conversation)
  for (const notice of pendingGifts.for(receiver)) {
    // Another visit may have sent it while the one before was on its way.
    const isPending = pendingGifts.for(receiver).some(({ eventId }) => eventId === notice.eventId)
    if (!isPending || sending.has(notice.eventId)) continue
    sending.add(notice.eventId)
    try {
      if (await pendingGifts.isPaid(notice)) await send(notice, conversation, messages)
    } catch (failure) {
      console.info('send gift image failed', failure)
      tellOfWaitingGifts(conversation)
    } finally {
      sending.delete(notice.eventId)
    }
  }
}
