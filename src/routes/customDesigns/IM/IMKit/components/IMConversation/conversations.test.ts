import { expect, it, vi } from 'vitest'
import { openApp } from '@tests/kit'
import { demoChatApi } from '@/modules/chat/service/demoApi'
import { openPage } from '@/platform/pages'
import { noticeDays, useImStore } from '@/modules/chat/im'
import { signOut } from '@/utils/session/session'
import { chatPeople, chats } from '@mall/stock/chat/chats'
import { showChatDialogIfDue } from './notice'

const route = '/customDesigns/IM/IMKit/components/IMConversation/index'
const { shopper, promoter } = chatPeople

async function openList() {
  const app = await openApp(route, { as: 'shopper' })
  await app.wait(300)
  await app.tap('我已知晓')
  return app
}

it('tells of each chat what waits there, and who asks for me', async () => {
  const app = await openList()
  expect(app.text).toContain('99+ 阿树')
  expect(app.text).toContain('[有人@我] 周启航: @林小满 你来带路？')
  const all = app.mall.of(chats)
  all.say(all.between(shopper, promoter), promoter, { type: 'voice', payload: { url: '', second: 2 } })
  await app.wait(1000)
  expect(app.text).toContain('2 周启航 [语音]')
})

it('mutes, unpins and deletes a chat by its menu', async () => {
  const app = await openList()
  const hold = async (name: string) => {
    app.find(name).dispatchEvent(new MouseEvent('contextmenu', { bubbles: true, cancelable: true }))
    await app.settle()
  }
  await hold('阿树')
  await app.tap('消息免打扰')
  await app.wait(1000)
  expect(app.has('99+')).toBe(false)
  await hold('周启航')
  await app.tap('取消置顶')
  await hold('阿树')
  await app.tap('删除聊天')
  await app.tap('确定')
  await app.wait(1000)
  expect(app.has('阿树')).toBe(false)
})

it('draws a screenful of many chats, and more at the end', async () => {
  const app = await openList()
  const all = app.mall.of(chats)
  const group = { avatar: '', memberCount: 1, introduction: '', notification: '', ownerID: shopper }
  for (let index = 0; index < 40; index += 1) {
    const room = all.open([shopper], { ...group, groupID: `group ${index}`, name: '小群' })
    all.say(room, shopper, { type: 'text', payload: { text: '你好' } })
  }
  await app.wait(1000)
  const drawn = () => app.text.match(/小群/g)?.length
  expect(drawn()).toBe(29)
  await app.reachBottom()
  expect(drawn()).toBe(40)
})

it('keeps the number on its tab true while another page is open', async () => {
  const cart = '/pages/cart/index'
  const app = await openApp(cart, { as: 'shopper', pages: { [cart]: () => import('./index.page') } })
  await app.wait(300)
  await app.tap('我已知晓')
  expect(app.text).toMatch(/99\+ 购物车/)
  await app.tap('阿树')
  openPage('/pages/user/index')
  await app.wait(1000)
  expect(app.text).toMatch(/ 4 购物车/)
})

it.each([
  ['once a day', 0, '提醒', [true, false, true], 2],
  ['each time', 1, '提醒', [true, true, true], 0],
  ['never', 2, '提醒', [false, false, false], 0],
  ['never without words', 0, '', [false, false, false], 0],
])('shows the notice %s', async (_, type, content, shown, days) => {
  await openApp('/pages/user/index')
  const im = useImStore()
  im.setChatDialogConfig({ type, content })
  const open = () => {
    showChatDialogIfDue()
    const { isShow } = im.chatDialogConfig
    im.handleChatDialogConfirm()
    return isShow
  }
  const first = [open(), open()]
  vi.setSystemTime(Date.now() + 86_400_000)
  expect([...first, open()]).toEqual(shown)
  expect(noticeDays.get()).toHaveLength(days)
})

it('says that the service is out of reach, and shows nothing of who has signed out', async () => {
  const app = await openList()
  app.mall.lose(demoChatApi.ask)
  await app.wait(1000)
  expect(app.has('聊天服务连接失败，点击重试')).toBe(true)
  await app.wait(1000)
  expect(app.has('聊天服务连接失败，点击重试')).toBe(false)
  signOut()
  await app.settle()
  expect(app.has('阿树')).toBe(false)
  expect(app.has('去登录')).toBe(true)
})
