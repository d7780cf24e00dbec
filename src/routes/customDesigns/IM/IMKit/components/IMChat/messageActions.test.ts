/*
 * Plays the message menu on the chat page of a running app. Each test opens a conversation, picks
 * an entry of a message's menu and then checks the page's text or what the demo mall has stored
 * and been asked. Where a second person or a later visit matters, the mall of one app is handed to
 * the next, so that all of them see the same chats.
 */
import { expect, it } from 'vitest'
import { openApp, type OpenApp } from '@tests/kit'
import { conversationIDOf, groupConversationIDOf } from '@/modules/chat/records'
import { demoChatApi } from '@/modules/chat/service/demoApi'
import { imGateApi } from '@/modules/chat/im'
import { chatPeople, chats, walkers } from '@mall/stock/chat/chats'

const route = '/customDesigns/IM/IMKit/components/IMChat/index'
const chatWith = (conversationID: string) => `${route}?conversationID=${conversationID}`
const { shopper, promoter } = chatPeople

/**
 * `contextmenu` stands for the long press. Vue renders the menu only after the event, so the page
 * has to settle before an entry can be tapped.
 */
async function choose(app: OpenApp, message: string, action: string) {
  app.find(message).dispatchEvent(new MouseEvent('contextmenu', { bubbles: true, cancelable: true }))
  await app.settle()
  await app.tap(action)
}
const openWithPromoter = () => openApp(chatWith(conversationIDOf(promoter)), { as: 'shopper' })

it('forwards messages one by one in their order: after the first the chat is no longer new', async () => {
  const app = await openWithPromoter()
  await choose(app, '查看图片', '多选')
  // 多选 has already picked the image itself, so this adds the text as the second pick. Below, the
  // text still arrives first: the chat's order counts, not the order of picking.
  await app.tap('选择消息', 1)
  await app.tap('逐条转发')
  await app.tap('栗子（楼下）')
  await app.tap('确定（1）')
  expect(app.text).toContain('已转发')
  expect(app.has('逐条转发')).toBe(false)
  const { messages } = app.mall.of(chats).between(shopper, '202')
  expect(messages.map(({ type }) => type)).toEqual(['text', 'image'])
  // One check for each message: the first finds an empty chat and carries 1, the second comes when
  // the text is already there and carries 0.
  expect(app.mall.callsOf(imGateApi.imCheck).map(({ query }) => Number(query.is_new_chat))).toEqual([1, 0])
})

it('says no success when the mall refuses what is forwarded', async () => {
  const app = await openWithPromoter()
  app.mall.refuseNext(imGateApi.imCheck, '请文明发言')
  await choose(app, '到了告诉我一声', '转发')
  await app.tap('栗子（楼下）')
  await app.tap('确定（1）')
  expect(app.text).toContain('请文明发言')
  // The toast alone would not prove it: the refused message must not have reached the other chat
  // either.
  expect(app.mall.of(chats).between(shopper, '202').messages).toEqual([])
})

it('forwards several as one record, and nothing when the picking is cancelled', async () => {
  const app = await openWithPromoter()
  await choose(app, '太好了，周末来拿', '多选')
  await app.tap('取消')
  expect(app.has('合并转发')).toBe(false)
  // 多选 flips a message. Had cancelling kept the first pick, this would take it out again and the
  // record would lack it.
  await choose(app, '太好了，周末来拿', '多选')
  await app.tap('选择消息', 0)
  await app.tap('合并转发')
  await app.tap('周末徒步群')
  await app.tap('确定（1）')
  await app.open(chatWith(groupConversationIDOf(walkers)))
  await app.tap('周启航和林小满的聊天记录')
  expect(app.text).toMatch(/新到的龙井，给你留了两罐 .*太好了，周末来拿/)
})

it('translates a message, hides that and shows it again; a failure can be tried again', async () => {
  const app = await openWithPromoter()
  const words = '到了告诉我一声'
  app.mall.lose(demoChatApi.ask)
  await choose(app, words, '翻译')
  await app.tap('转换失败，点击重试')
  expect(app.text).toContain('由IM提供翻译支持')
  await choose(app, words, '隐藏')
  expect(app.text).not.toContain('由IM提供翻译支持')
  await choose(app, words, '翻译')
  expect(app.text).toContain('由IM提供翻译支持')
  // What is shown is kept for each message by itself: this one's entry still reads 翻译 while the
  // other's translation is open.
  await choose(app, '太好了，周末来拿', '翻译')
})

it("copies the robot's answer only once it is whole", async () => {
  const app = await openWithPromoter()
  const all = app.mall.of(chats)
  const answer = (isFinished: number) => {
    const data = JSON.stringify({
      chatbotPlugin: 2,
      chunks: ['龙井', isFinished ? '到了' : '还'],
      isFinished,
    })
    const payload = { data, description: '', extension: '' }
    all.say(all.between(shopper, promoter), promoter, { type: 'custom', payload })
  }
  // Two messages that differ in their last chunk, 龙井还 and 龙井到了, so that each can be found by its
  // text.
  answer(0)
  answer(1)
  await app.wait(1000)
  await choose(app, '龙井还', '复制')
  expect(app.text).toContain('回答输出中，请稍后或点击停止回答')
  await choose(app, '龙井到了', '复制')
  expect(app.text).toContain('复制成功')
})

it('tells who of a group has read a message', async () => {
  const chat = chatWith(groupConversationIDOf(walkers))
  const first = await openApp(chat, { as: 'shopper' })
  await first.type('请输入消息', '我来带路')
  await first.tap('发送')
  expect(first.has('未读')).toBe(true)
  // Opening the group as another member is what reads the message; the shopper then comes back to
  // the same mall to see the count.
  const second = await openApp(chat, { as: 'promoter', mall: first.mall })
  const third = await openApp(chat, { as: 'shopper', mall: second.mall })
  await third.tap('1人已读')
  expect(third.text).toContain('消息详情 未读 4 已读 1')
  await third.tap('已读 1')
  // Looked up inside the popup, as the name may also stand elsewhere on the page.
  expect(third.find('消息详情').closest('.van-popup')?.textContent).toContain('周启航')
})
