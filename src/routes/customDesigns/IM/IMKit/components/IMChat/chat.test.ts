import { expect, it, vi } from 'vitest'
import { openApp } from '@tests/kit'
import { conversationIDOf } from '@/modules/chat/records'
import { pendingGifts } from '../../pendingGifts'
import { chats } from '@mall/stock/chat/rooms'
import { chatPeople } from '@mall/stock/chat/seed'

const route = '/customDesigns/IM/IMKit/components/IMChat/index'
const chatWith = (userID: string) => `${route}?conversationID=${conversationIDOf(userID)}`
const { shopper, newcomer, promoter } = chatPeople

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
  pendingGifts.add(gift('1'))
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
  pendingGifts.add(gift('2'))
  await app.reload()
  expect(gifts()).toHaveLength(1)
  expect(pendingGifts.for(promoter)).toEqual([])
})
