import { expect, it } from 'vitest'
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
