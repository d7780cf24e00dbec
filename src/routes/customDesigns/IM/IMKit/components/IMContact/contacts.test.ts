import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { demoChatApi } from '@/modules/chat/service/demoApi'
import { chatPeople, chats, walkers } from '@mall/stock/chat/chats'
import { selectFriends } from './selectFriends'

const route = '/customDesigns/IM/IMKit/components/IMContact/index'
const { shopper, applicant, blocked, promoter, stranger } = chatPeople
const openContacts = () => openApp(route, { as: 'shopper' })

it('tells who asks to be friends, and writes to them once they are', async () => {
  const app = await openContacts()
  expect(app.text).toContain('新的联系人 1')
  await app.tap('新的联系人')
  await app.wait(1000)
  expect(app.text).not.toContain('新的联系人 1')
  await app.tap('你好，我们在徒步群里聊过')
  await app.tap('同意')
  expect(app.mall.of(chats).contactsOf(applicant).friends.has(shopper)).toBe(true)
  await app.tap('发送消息')
  expect(app.query).toEqual({ conversationID: `C2C${applicant}` })
  await app.back()
  expect(app.has('删除好友')).toBe(true)
  await app.back()
  await app.wait(1000)
  expect(app.text).toContain('腾讯云 IM')
  expect(app.has('早睡早起')).toBe(true)
})

it('renames a friend, and keeps what was written when that fails', async () => {
  const app = await openContacts()
  await app.tap('栗子（楼下）')
  await app.tap('修改备注名')
  await app.type('备注名', '栗子')
  const confirm = async () => {
    app.find('备注名').closest('form')?.requestSubmit()
    await app.settle()
  }
  app.mall.lose(demoChatApi.ask)
  await confirm()
  expect(app.mall.of(chats).contactsOf(shopper).friends.get('202')?.remark).toBe('栗子（楼下）')
  expect(app.text).toContain('备注名 栗子 ')
  await confirm()
  expect(app.mall.of(chats).contactsOf(shopper).friends.get('202')?.remark).toBe('栗子')
})

it.each([
  ['a friend', promoter, ['发送消息', '删除好友']],
  ['a stranger', stranger, ['添加好友', '发送消息']],
  ['an applicant', applicant, ['同意', '拒绝']],
  ['a blocked person', blocked, []],
  ['oneself', shopper, []],
  ['a group of mine', walkers, ['进入群聊', '退出群聊']],
  ['a group that I have left', 'quit', ['加入群聊']],
])('finds %s, with what one can do', async (_, id, buttons) => {
  const app = await openContacts()
  await app.tap('搜索')
  await app.type('搜索用户ID或群ID', id)
  app.find('搜索用户ID或群ID').dispatchEvent(new KeyboardEvent('keypress', { keyCode: 13, bubbles: true }))
  await app.settle()
  document.querySelector<HTMLElement>('.page:not([hidden]) .entry')?.click()
  await app.settle()
  expect(app.text).toContain(`ID: ${id}`)
  const shown = [...document.querySelectorAll('.page:not([hidden]) .buttons button')]
  expect(shown.map((button) => button.textContent?.trim())).toEqual(buttons)
})

it('lets people choose over the page that asks: one, several or nobody', async () => {
  const app = await openContacts()
  const userList = ['甲', '乙', '丙'].map((name) => ({ id: name, name, avatar: '' }))
  const ask = async (isRadio: boolean, taps: string[]) => {
    const answer = selectFriends({ title: '选择', userList, isRadio })
    await app.settle()
    for (const words of taps) await app.tap(words)
    if (!taps.length) await app.browserBack()
    return (await answer).map(({ id }) => id)
  }
  expect(await ask(false, ['甲', '乙', '丙', '乙', '确定（2）'])).toEqual(['甲', '丙'])
  expect(await ask(true, ['甲', '乙', '确定（1）'])).toEqual(['乙'])
  expect(await ask(false, [])).toEqual([])
  expect(app.route).toBe(route)
})
