import { expect, it } from 'vitest'
import { logIn } from '@tests/accountSteps'
import { openApp, type OpenApp } from '@tests/kit'
import { signOut } from '@/utils/session/session'
import { conversationIDOf, groupConversationIDOf } from '@/modules/chat/records'
import { demoChatApi } from '@/modules/chat/service/demoApi'
import { imGateApi } from '@/modules/chat/im'
import { chatPeople, chats, walkers } from '@mall/stock/chat/chats'
import { demoPeople } from '@mall/stock/people/people'
import { useDrafts } from '../../drafts'

const route = '/customDesigns/IM/IMKit/components/IMChat/index'
const { shopper, promoter } = chatPeople
const withPromoter = conversationIDOf(promoter)
const openChatWith = (conversationID: string) =>
  openApp(`${route}?conversationID=${conversationID}`, { as: 'shopper' })

const fieldOf = (app: OpenApp) => app.find('请输入消息').closest('input')?.value

it('puts what the mall refuses back, in its order and before what was typed since', async () => {
  const app = await openChatWith(withPromoter)
  app.mall.lose(imGateApi.imCheck, 2)
  for (const text of ['早', '上好']) {
    await app.type('请输入消息', text)
    app.find('发送').click()
  }
  await app.type('请输入消息', '，在吗')
  await app.settle()
  expect(fieldOf(app)).toBe('早上好，在吗')

  // Also when the chat was left meanwhile.
  app.mall.refuseNext(imGateApi.imCheck, '请文明聊天')
  app.find('发送').click()
  await app.back()
  await app.open(route, { conversationID: withPromoter })
  expect(fieldOf(app)).toBe('早上好，在吗')
})

it('has a text in the field again after the login that sending it took', async () => {
  const app = await openChatWith(withPromoter)
  app.mall.refuseNext(imGateApi.imCheck, '登录失效', { code: -1000 })
  await app.type('请输入消息', '在吗')
  await app.tap('发送')
  await logIn(app, demoPeople.shopper.mobile)
  expect(fieldOf(app)).toBe('在吗')
  await app.reload()
  expect(fieldOf(app)).toBe('在吗')
})

it('keeps a draft with its quote for each chat until the person signs out', async () => {
  const app = await openChatWith(withPromoter)
  useDrafts().keep(withPromoter, { text: '好', quote: { messageID: '1', nick: '周启航', text: '到了吗' } })
  await app.open(route, { conversationID: conversationIDOf(chatPeople.muted) })
  expect(fieldOf(app)).toBe('')
  await app.reload()
  await app.back()
  await app.open(route, { conversationID: withPromoter })
  expect(app.text).toContain('周启航：到了吗')
  await app.tap('发送')
  const said = app.mall.of(chats).between(shopper, promoter).messages.at(-1)
  expect(said).toMatchObject({ payload: { text: '好' }, quote: { messageID: '1' } })
  expect(app.text).not.toContain('周启航：到了吗')

  const { putBack } = useDrafts().take(withPromoter)
  signOut()
  putBack()
  expect(localStorage.getItem('im_drafts') ?? '{}').toBe('{}')
})

it('mentions members of a group whose names still stand in the text', async () => {
  const app = await openChatWith(groupConversationIDOf(walkers))
  await app.type('请输入消息', '@')
  await app.tap('一颗栗子')
  await app.type('请输入消息', `${fieldOf(app)}和@`)
  await app.tap('南风知意')
  expect(fieldOf(app)).toBe('@一颗栗子 和@南风知意 ')
  await app.type('请输入消息', '@南风知意 来吗')
  await app.tap('发送')
  const said = app.mall.of(chats).groupRoom(walkers)?.messages.at(-1)
  expect(said).toMatchObject({ payload: { text: '@南风知意 来吗' }, atUserList: ['201'] })
})

it('sends the word that the keyboard still holds open', async () => {
  const app = await openChatWith(withPromoter)
  app.find('请输入消息').dispatchEvent(new CompositionEvent('compositionstart', { bubbles: true }))
  await app.type('请输入消息', 'ok')
  await app.tap('发送')
  expect(fieldOf(app)).toBe('')
  const said = app.mall.of(chats).between(shopper, promoter).messages.at(-1)
  expect(said?.payload).toEqual({ text: 'ok' })
})

it('tells the other while something is being written', async () => {
  const app = await openChatWith(withPromoter)
  const told = () =>
    app.mall
      .callsOf(demoChatApi.ask)
      .filter(({ query }) => query.operation === 'sendTyping')
      .map(({ query }) => query.given)
  app.find('请输入消息').focus()
  await app.type('请输入消息', '在')
  await app.type('请输入消息', '在吗')
  await app.tap('发送')
  expect(told()).toEqual([
    [promoter, true],
    [promoter, false],
  ])
})

it('offers emoji and tools in one place, until the text is to be typed on', async () => {
  const app = await openChatWith(withPromoter)
  await app.tap('更多')
  await app.wait(100)
  await app.tap('表情')
  await app.wait(100)
  await app.tap('🎂')
  expect(app.has('礼物')).toBe(false)
  app.find('请输入消息').focus()
  await app.wait(100)
  expect([fieldOf(app), app.has('🎁')]).toEqual(['🎂', false])
})

it('mentions nobody whose name only begins another one', async () => {
  const walk = groupConversationIDOf(walkers)
  const app = await openChatWith(walk)
  const mentions = [
    { id: promoter, label: '南风' },
    { id: '201', label: '南风知意' },
  ]
  useDrafts().keep(walk, { text: '@南风知意 来吗', mentions })
  await app.settle()
  await app.tap('发送')
  expect(app.mall.of(chats).groupRoom(walkers)?.messages.at(-1)).toMatchObject({ atUserList: ['201'] })
})
