import { expect, it, vi } from 'vitest'
import { openApp, type OpenApp } from '@tests/kit'
import { conversationIDOf, groupConversationIDOf } from '@/modules/chat/records'
import { demoChatApi } from '@/modules/chat/service/demoApi'
import { useChat } from '@/modules/chat/session'
import { pickedFile } from '@/platform/fileInput'
import { ChatAccount } from '@mall/stock/chat/account'
import { chatPeople, chats, walkers } from '@mall/stock/chat/chats'
import { sendImageMessage } from './sending'
import { pendingGifts } from '../../pendingGifts'

const route = '/customDesigns/IM/IMKit/components/IMChat/index'
const chatWith = (userID: string) => `${route}?conversationID=${conversationIDOf(userID)}`
const { shopper, newcomer, promoter, chatty } = chatPeople

it('brings a text to the other, who answers', async () => {
  const first = await openApp(chatWith(shopper), { as: 'newcomer' })
  await first.type('请输入消息', '在吗')
  await first.tap('发送')
  expect(first.text).toContain('在吗')

  const second = await openApp(chatWith(newcomer), { as: 'shopper', mall: first.mall })
  expect(second.text).toContain('在吗')
  const { mall } = second
  const room = mall.of(chats).between(shopper, newcomer)
  mall.of(chats).say(room, newcomer, { type: 'text', payload: { text: '到楼下了' } })
  await second.wait(1000)
  expect(second.text).toContain('到楼下了')
})

it('opens a chat though the login runs out just then', async () => {
  const app = await openApp('/customDesigns/IM/IMKit/components/IMConversation/index', { as: 'shopper' })
  app.mall.of(chats).expireSigns()
  await app.open(chatWith(promoter))
  await app.wait(2000)
  expect(app.text).toContain('到了告诉我一声')
})

const gift = (eventId: string) => ({
  gift: { image: 'data:image/png;base64,aGk=' },
  to_user_id: promoter,
  eventId,
})

it('sends the picture of a paid gift once, on the next visit if it fails', async () => {
  const app = await openApp(chatWith(promoter), { as: 'shopper' })
  const all = app.mall.of(chats)
  const room = all.between(shopper, promoter)
  const gifts = () => room.messages.filter(({ from, type }) => from === shopper && type === 'image')

  await app.open('/pages/user/index')
  pendingGifts.keep(gift('1'))
  vi.mocked(fetch).mockRejectedValueOnce(new TypeError('offline'))
  await app.open(chatWith(promoter))
  expect(app.text).toContain('礼物暂未送达')
  expect(gifts()).toHaveLength(0)
  await app.open(chatWith(shopper))
  expect(gifts()).toHaveLength(0)
  await app.back()
  expect(gifts()).toHaveLength(1)

  // The reply to the message got lost with the app: it stands there all the same.
  all.say(room, shopper, { type: 'face', payload: { data: '🎁' } }, { mark: '2' })
  pendingGifts.keep(gift('2'))
  await app.reload()
  expect(gifts()).toHaveLength(1)
  expect(pendingGifts.for(promoter)).toEqual([])
})

it('sends no gift twice whose arrival nobody has confirmed', async () => {
  const app = await openApp(chatWith(promoter), { as: 'shopper' })
  const all = app.mall.of(chats)
  const room = all.between(shopper, promoter)
  const conversation = await useChat().enter(conversationIDOf(promoter))
  await app.settle()
  app.mall.loseReply(demoChatApi.ask)
  const picture = pickedFile(new Blob(['cake'], { type: 'image/jpeg' }), 'cake.jpg')
  await expect(sendImageMessage(conversation, picture, { skipCheck: true, mark: '1' })).rejects.toThrow()
  await app.back()
  for (let count = 0; count < 30; count += 1)
    all.say(room, promoter, { type: 'text', payload: { text: '谢谢' } })
  pendingGifts.keep(gift('1'))
  await app.open(chatWith(promoter))
  expect(room.messages.filter(({ mark }) => mark === '1')).toHaveLength(1)
  expect(pendingGifts.for(promoter)).toEqual([])
})

const hold = async (app: OpenApp, words: string) => {
  app.find(words).dispatchEvent(new MouseEvent('contextmenu', { bubbles: true, cancelable: true }))
  await app.settle()
}

it('shows again what could not be sent, and takes back what was', async () => {
  const app = await openApp(chatWith(promoter), { as: 'shopper' })
  const all = app.mall.of(chats)
  await app.type('请输入消息', '马上到')
  app.mall.loseReply(demoChatApi.ask)
  await app.tap('发送')
  expect(app.text).toContain('消息发送失败，请稍后重试')
  await app.tap('重新发送')
  expect(app.has('重新发送')).toBe(false)
  const arrived = all.between(shopper, promoter).messages.filter(({ from }) => from === shopper)
  expect(arrived.at(-1)?.payload).toEqual({ text: '马上到' })
  expect(arrived).toHaveLength(2)

  await hold(app, '马上到')
  await app.tap('撤回')
  await app.wait(1000)
  expect(app.text).toContain('您撤回了一条消息')
  await app.tap('重新编辑')
  expect(app.find('请输入消息')).toHaveProperty('value', '马上到')
})

it('keeps what could not be sent until its chat opens again', async () => {
  const app = await openApp(chatWith(promoter), { as: 'shopper' })
  await app.type('请输入消息', '路上堵车')
  app.mall.lose(demoChatApi.ask)
  app.find('发送').click()
  await app.back()
  await app.wait(1000)
  await app.open(chatWith(promoter))
  await app.tap('重新发送')
  await app.back()
  await app.open(chatWith(promoter))
  expect([app.has('路上堵车'), app.has('重新发送')]).toEqual([true, false])
  const said = app.mall.of(chats).between(shopper, promoter).messages.at(-1)
  expect(said?.payload).toEqual({ text: '路上堵车' })
})

it('begins with the newest messages and goes back to the first', async () => {
  const app = await openApp(chatWith(chatty), { as: 'shopper' })
  expect([app.has('第120个笑话'), app.has('第100个笑话')]).toEqual([true, false])
  // Now that they were read, the service tells of all 120.
  await app.wait(1000)
  expect(app.has('第100个笑话')).toBe(false)
  for (let page = 1; page < 6; page += 1) await app.tap('查看更早的消息')
  expect([app.has('第1个笑话'), app.has('查看更早的消息')]).toEqual([true, false])
})

it('goes back to messages that are missing also where the service begins at the end again', async () => {
  const app = await openApp(chatWith(chatty), { as: 'shopper' })
  const { messageList } = ChatAccount.prototype
  vi.spyOn(ChatAccount.prototype, 'messageList').mockImplementationOnce(function (this: ChatAccount, id) {
    return messageList.call(this, id, '')
  })
  await app.tap('查看更早的消息')
  expect([app.has('第90个笑话'), app.text.match(/第110个笑话/g)?.length]).toEqual([true, 1])
})

it('tells who is out of a group why, also while the chat is open', async () => {
  const app = await openApp(`${route}?conversationID=${groupConversationIDOf(walkers)}`, { as: 'shopper' })
  const room = app.mall.of(chats).groupRoom(walkers)
  expect(app.has('请输入消息')).toBe(true)
  for (const [operationType, reason] of [
    [4, '您已被管理员移出群聊'],
    [5, '该群聊已被解散'],
    [8, '您已退出该群聊'],
  ] as const) {
    Object.assign(room?.seats.get(shopper) ?? {}, { operationType })
    await app.wait(1000)
    expect([app.has(reason), app.has('请输入消息')]).toEqual([true, false])
  }
})

it('opens records within records, and leaves them level by level', async () => {
  const app = await openApp(chatWith(promoter), { as: 'shopper' })
  await app.tap('周末徒步群的聊天记录')
  await app.tap('青禾茶馆的聊天记录')
  await app.tap('南风知意的聊天记录')
  await app.tap('返回')
  await app.back()
  expect([app.has('关闭'), app.has('青禾茶馆的聊天记录')]).toEqual([true, true])
  await app.tap('播放视频')
  expect(document.querySelector('#videoEle')?.getAttribute('src')).toBe(
    '/static/video/teahouse.mp4?from=chat&part=1#茶',
  )
  await app.back()
  await app.tap('关闭')
  expect(app.has('到了告诉我一声')).toBe(true)
})

it('sends no gift twice when the chat is visited again while the one before it is on its way', async () => {
  const app = await openApp('/pages/user/index', { as: 'shopper' })
  const room = app.mall.of(chats).between(shopper, promoter)
  const gifts = () => room.messages.filter(({ from, type }) => from === shopper && type === 'image')
  pendingGifts.keep(gift('1'))
  pendingGifts.keep(gift('2'))
  let arrive: (picture: Response) => void = () => {}
  vi.mocked(fetch).mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)))
  await app.open(chatWith(promoter))
  await app.open(chatWith(shopper))
  await app.back()
  expect(gifts()).toHaveLength(1)
  arrive(new Response('cake'))
  await app.settle()
  expect(gifts()).toHaveLength(2)
})
