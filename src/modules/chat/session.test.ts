/*
 * Tries the chat from the app's side against a played mall, whose own records show what has really
 * arrived. `logIn` opens the app as one person and waits until the chat is ready; given an earlier
 * app it keeps that one's mall, so that two people can meet there. The tests cover talking,
 * counting, signing out, signatures that have run out, and a first login that goes wrong.
 */
import { expect, it } from 'vitest'
import { openApp, type OpenApp } from '@tests/kit'
import { imGateApi } from '@/modules/chat/im'
import { signOut } from '@/utils/session/session'
import { chatPeople, chats } from '@mall/stock/chat/chats'
import type { DemoPerson } from '@mall/stock/people/people'
import { conversationIDOf, type Message, type Sendable } from './records'
import { useChat } from './session'

const { shopper, newcomer, promoter, chatty, muted } = chatPeople

async function logIn(as: DemoPerson, before?: OpenApp) {
  const app = await openApp('/pages/user/index', { as, mall: before?.mall })
  const chat = useChat()
  return { app, chat, service: await chat.ready() }
}

const greeting = (to: string): Sendable => ({
  type: 'text',
  payload: { text: '在吗' },
  to,
  conversationType: 'C2C',
  needReadReceipt: true,
})
const options = { offlinePushInfo: { extension: '', androidInfo: {}, apnsInfo: {} } }
const textOf = (message?: Message) => (message?.type === 'text' ? message.payload.text : '')

it('lets two logins talk, and the first see that it was read', async () => {
  const first = await logIn('newcomer')
  expect((await first.chat.enter(conversationIDOf(shopper))).lastMessage).toBeUndefined()
  const seen: Message[] = []
  // Listens before the sending starts, or the first status would be missed.
  first.chat.onMessages((messages) => seen.push(...messages))
  await first.service.sendMessage(greeting(shopper), options)
  expect(seen.map(({ status }) => status)).toEqual(['unSend', 'success'])

  const second = await logIn('shopper', first.app)
  const found = second.chat.conversations.find(({ userProfile }) => userProfile?.userID === newcomer)
  expect(found).toMatchObject({ unreadCount: 1, lastMessage: { payload: { text: '在吗' } } })
  await second.chat.enter(conversationIDOf(newcomer))
  // That the chat has been entered doesn't yet mean that the mall knows of the reading, so this
  // waits for what is still under way.
  await second.app.settle()
  const { mall } = second.app
  const room = mall.of(chats).between(shopper, newcomer)
  // Seen as the writer sees it, since `isPeerRead` is about the other side.
  const isRead = room.messages.map((said) => mall.of(chats).seenBy(newcomer, room, said).isPeerRead)
  expect(isRead).toEqual([true])
})

it('hears what others write, counts it, and no more after signing out', async () => {
  const { app, chat } = await logIn('shopper')
  const before = chat.totalUnreadCount
  expect(chat.conversations.find(({ userProfile }) => userProfile?.userID === chatty)?.unreadCount).toBe(120)
  const all = app.mall.of(chats)
  const say = (from: string, text: string) =>
    all.say(all.between(shopper, from), from, { type: 'text', payload: { text } })
  const heard: string[] = []
  chat.onMessages((messages) => heard.push(...messages.map(textOf)))
  say(promoter, '茶到了')
  say(muted, '打折了')
  await app.wait(1000)
  expect(heard).toEqual(['茶到了', '打折了'])
  // Both messages were heard, but one was counted: a muted chat adds nothing to the total.
  expect(chat.totalUnreadCount).toBe(before + 1)

  signOut()
  say(promoter, '人呢')
  await app.wait(3000)
  // Still the two from before: the third message reaches nobody, and the count and the list are
  // emptied.
  expect([heard.length, chat.totalUnreadCount, chat.conversations]).toEqual([2, 0, []])
})

it('logs in anew when the service no longer takes what is stored', async () => {
  const { app } = await logIn('shopper')
  app.mall.of(chats).expireSigns()
  await app.reload()
  const chat = useChat()
  await chat.ready()
  expect(chat.userProfile?.userID).toBe(shopper)
  // One call for the first login and one after the reload, when the stored signature was refused.
  expect(app.mall.callsOf(imGateApi.loginInfo)).toHaveLength(2)
})

it('sends what failed with the signature as soon as there is a new one', async () => {
  const { app, chat, service } = await logIn('shopper')
  const failed: Message[] = []
  chat.onMessages((messages) => failed.push(...messages.filter(({ status }) => status === 'fail')))
  app.mall.of(chats).expireSigns()
  await expect(service.sendMessage(greeting(newcomer), options)).rejects.toThrow()
  // Time for the chat to notice the loss and log in with a new signature.
  await app.wait(2000)
  const [message] = failed
  // Asks `ready` again, because `service` belongs to the login that was lost.
  if (message) await (await chat.ready()).resendMessage(message, options)
  // Exactly one: the message was neither lost nor sent twice. This would also fail if no failed
  // message had been heard above.
  expect(app.mall.of(chats).between(shopper, newcomer).messages).toHaveLength(1)
})

it.each([
  ['refuses without words', 'refuse', '操作失败，请稍后重试'],
  ['gives no reply', 'lose', '网络不给力，请稍后重试'],
] as const)('offers another try when the mall %s to the first login', async (_, mishap, words) => {
  const app = await openApp('/pages/user/index', { as: 'shopper' })
  // Set after the user page has opened and before the chat page does, so that the chat's login
  // meets it. The refusal has empty words, so the app has to show its own.
  if (mishap === 'lose') app.mall.lose(imGateApi.loginInfo)
  else app.mall.refuseNext(imGateApi.loginInfo, '')
  await app.open('/customDesigns/IM/IMKit/components/IMConversation/index')
  expect(app.text).toContain(words)
  await app.tap('重新加载')
  // The mishap is used up by then, and the second try brings the list.
  expect(app.text).toContain('周末徒步群')
})
