import { useChat } from '@/modules/chat/session'

/** To whom the person seems to be writing. */
let writingTo: string | undefined

/** Tells the other of a chat between two whether the person is writing, each time that changes. */
export function sendTyping(isEmpty: boolean, isBlurred: boolean) {
  const chat = useChat()
  const partner = chat.currentConversation?.userProfile?.userID
  const now = isEmpty || isBlurred ? undefined : partner
  if (now === writingTo) return
  const tell = (userID: string, isTyping: boolean) =>
    chat.ready().then((service) => service.sendTyping(userID, isTyping))
  // Nobody misses it when it gets lost.
  for (const userID of [writingTo, now]) if (userID) tell(userID, userID === now).catch(() => {})
  writingTo = now
}
