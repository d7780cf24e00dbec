import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { ChatFarEnd } from '../chatFarEnd'
import { openPhone } from './kit'

const kit = '/customDesigns/IM/IMKit/components'

it('brings what two people write to each other, and scrolls to it', async () => {
  const phone = await openPhone(`${kit}/IMChat/index?conversationID=C2C77`, { as: 'shopper' })
  const friend = await openPhone(`${kit}/IMConversation/index`, { as: 'promoter', beside: phone })
  await phone.type('请输入消息', '到茶馆门口了')
  await phone.tap('发送')
  await friend.tap('我已知晓')
  await friend.tap('到茶馆门口了')
  await friend.type('请输入消息', '马上下楼')
  await friend.tap('发送')
  await phone.sees('马上下楼')
  const input = await phone.find('请输入消息').boundingBox()
  await expect.poll(async () => (await phone.find('马上下楼').boundingBox())?.y).toBeLessThan(input?.y ?? 0)
})

/** Nothing of it leaves the machine. */
async function playService(page: Page, farEnd: ChatFarEnd) {
  // In a worker, which the package prefers, nobody could answer it.
  await page.addInitScript(() => Reflect.deleteProperty(window, 'Worker'))
  await page.route(/qcloud\.com/, (route) =>
    route.fulfill({ json: {}, headers: { 'access-control-allow-origin': '*' } }),
  )
  await page.routeWebSocket(/./, (socket) => {
    const pass = farEnd.connect((packet) => socket.send(Buffer.from(packet)))
    socket.onMessage((packet) => pass(String(packet)))
  })
}

it('chats through the outside service’s own package in a real mall', async () => {
  const farEnd = new ChatFarEnd({ 101: '林小满', 77: '周启航' })
  farEnd.say('77', '101', '到了说一声')
  const phone = await openPhone(`${kit}/IMConversation/index`, {
    as: 'shopper',
    isOutside: true,
    before: (page) => playService(page, farEnd),
  })
  await phone.tap('我已知晓')
  await phone.tap('到了说一声')
  await phone.type('请输入消息', '到茶馆门口了')
  await phone.tap('发送')
  await phone.sees('到茶馆门口了')
  farEnd.takeOver()
  await phone.tap(/在其他设备登录/)
  farEnd.say('77', '101', '马上下楼')
  await phone.sees('马上下楼')
})
