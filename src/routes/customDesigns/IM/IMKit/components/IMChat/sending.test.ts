import { expect, it } from 'vitest'
import { openApp, type OpenApp } from '@tests/kit'
import { pickedFile } from '@/platform/fileInput'
import { imGateApi, useImStore } from '@/modules/chat/im'
import { signOut } from '@/utils/session/session'
import { chatPeople, chats, walkers } from '@mall/stock/chat/chats'
import { conversationIDOf, groupConversationIDOf, type Conversation } from '@/modules/chat/records'
import { useChat } from '@/modules/chat/session'
import { sendImageMessage, sendMessages, sendVideoMessage, textsBeingChecked } from './sending'

const { shopper, promoter, stranger } = chatPeople

async function openWith(conversationID: string) {
  const app = await openApp('/pages/user/index', { as: 'shopper' })
  useImStore().setPluginType('Brenquil')
  return { app, conversation: await useChat().enter(conversationID) }
}

const textMessage = (text: string) => ({ type: 'text', payload: { text } }) as const
const write = (conversation: Conversation, text: string) =>
  sendMessages([textMessage(text)], conversation, 0, 'Brenquil')
const photo = (name = 'tea.jpg') => pickedFile(new Blob(['tea'], { type: 'image/jpeg' }), name)
const lastOf = ({ mall }: OpenApp, other: string) => mall.of(chats).between(shopper, other).messages.at(-1)

it('checks a text, sends it and reports it, each with the same four fields', async () => {
  const { app, conversation } = await openWith(conversationIDOf(promoter))
  expect(await write(conversation, '马上到')).toEqual([])
  const request = { to_user_id: promoter, content: '马上到', is_new_chat: 0, type: 'Brenquil' }
  expect(app.mall.callsOf(imGateApi.imCheck)[0]?.query).toEqual(request)
  expect(app.mall.callsOf(imGateApi.userBehaviorStats)[0]?.query).toEqual(request)
  expect(lastOf(app, promoter)).toMatchObject({ from: shopper, payload: { text: '马上到' } })
})

it.each([
  ['a refused text', (app: OpenApp) => app.mall.refuseNext(imGateApi.imCheck, '请文明发言'), '请文明发言'],
  [
    'one refused without words',
    (app: OpenApp) => app.mall.refuseNext(imGateApi.imCheck, ''),
    '暂不允许发送该消息',
  ],
  ['one without a reply', (app: OpenApp) => app.mall.lose(imGateApi.imCheck), '消息校验失败，请稍后重试'],
])('gives back %s, and says why', async (_, mishap, words) => {
  const { app, conversation } = await openWith(conversationIDOf(promoter))
  mishap(app)
  const sending = write(conversation, '在吗')
  expect(await sending).toEqual([textMessage('在吗')])
  await app.settle()
  expect(app.text).toContain(words)
  expect(lastOf(app, promoter)?.payload).toEqual({ text: '到了告诉我一声' })
})

it('says in the same words which text or picture the chat service refuses', async () => {
  const { app, conversation } = await openWith(conversationIDOf(promoter))
  expect(await write(conversation, '违禁词')).toEqual([])
  await app.settle()
  expect(app.text).toContain('消息或者资料中文本存在敏感内容,发送失败')
  await sendImageMessage(conversation, photo('违禁.jpg'))
  await app.settle()
  expect(app.text).toContain('消息中图片存在敏感内容,发送失败')
  expect(app.mall.callsOf(imGateApi.userBehaviorStats)).toEqual([])
})

it('keeps the order of texts whose checks answer late', async () => {
  const { app, conversation } = await openWith(conversationIDOf(promoter))
  const release = app.mall.hold(imGateApi.imCheck)
  const both = [write(conversation, '先'), write(conversation, '后')]
  await app.settle()
  release()
  await Promise.all(both)
  const said = app.mall.of(chats).between(shopper, promoter).messages.slice(-2)
  expect(said.map(({ payload }) => payload)).toEqual([{ text: '先' }, { text: '后' }])
})

it('asks nobody about a paid gift, but reports its picture, and refuses pictures in a new chat', async () => {
  const { app, conversation } = await openWith(conversationIDOf(stranger))
  await sendVideoMessage(conversation, photo())
  await app.settle()
  expect(app.text).toContain('先打个招呼，再发送图片和视频')
  expect(lastOf(app, stranger)).toBeUndefined()
  await sendImageMessage(conversation, photo(), { skipCheck: true })
  expect(lastOf(app, stranger)?.type).toBe('image')
  expect(app.mall.callsOf(imGateApi.imCheck)).toHaveLength(1)
  expect(app.mall.callsOf(imGateApi.userBehaviorStats)[0]?.query).toMatchObject({
    content: '',
    is_new_chat: 1,
  })
  expect(useImStore().isNewChat).toBe(false)
})

it('names a group by its chat, and tells the members', async () => {
  const { app, conversation } = await openWith(groupConversationIDOf(walkers))
  await write(conversation, '我带路')
  expect(app.mall.callsOf(imGateApi.imCheck)[0]?.query.to_user_id).toBe(`GROUP${walkers}`)
  expect(app.mall.of(chats).groupRoom(walkers)?.messages.at(-1)?.payload).toEqual({ text: '我带路' })
})

it('sends nothing in the name of who has logged in since', async () => {
  const { app, conversation } = await openWith(conversationIDOf(promoter))
  const release = app.mall.hold(imGateApi.imCheck)
  const sending = write(conversation, '晚点说')
  const shown = () => textsBeingChecked(conversation.conversationID)
  expect(shown()).toHaveLength(1)
  signOut()
  expect(shown()).toEqual([])
  release()
  expect(await sending).toHaveLength(1)
  expect(lastOf(app, promoter)?.payload).toEqual({ text: '到了告诉我一声' })
})
