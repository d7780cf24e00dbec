import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { conversationIDOf } from '@/modules/chat/records'
import { chats } from '@mall/stock/chat/rooms'
import { chatPeople } from '@mall/stock/chat/seed'

const route = '/customDesigns/IM/IMKit/components/IMChat/index'
const chatWith = (userID: string) => `${route}?conversationID=${conversationIDOf(userID)}`
const { shopper, newcomer } = chatPeople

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
