import { expect, it, vi } from 'vitest'
import { openApp } from '@tests/kit'
import { payFromBalance, payLate } from '@tests/accountSteps'
import { conversationIDOf } from '@/modules/chat/records'
import { mallApi } from '@/utils/api'
import { chatPeople, chats } from '@mall/stock/chat/chats'
import { giftApi } from './giftApi'

const chat = '/customDesigns/IM/IMKit/components/IMChat'
const { shopper, promoter } = chatPeople

it('sends a gift of the panel once it is paid, however often it was begun, and lists it for both', async () => {
  const app = await openApp(`${chat}/index?conversationID=${conversationIDOf(promoter)}`, { as: 'shopper' })
  await app.type('请输入消息', '生日快乐')
  await app.tap('更多')
  await app.wait(100)
  await app.tap('礼物')
  await app.tap('13.14')
  expect(app.query).toEqual({ id: '3', to_user_id: promoter })
  await app.tap('立即支付')
  await app.tap('确定')
  await app.tap('关闭')
  await app.tap('离开')
  await app.tap('立即支付')
  await app.tap('确定')
  expect(app.mall.callsOf(giftApi.create)).toHaveLength(1)
  vi.mocked(fetch).mockResolvedValueOnce(new Response('cake'))
  await payFromBalance(app)
  await app.wait(500)
  expect(app.route).toBe(`${chat}/index`)
  const pictures = app.mall
    .of(chats)
    .between(shopper, promoter)
    .messages.filter(({ from, type }) => from === shopper && type === 'image')
  expect(pictures).toHaveLength(1)

  await app.open('/customDesigns/IM/my-gift')
  await app.tap('送礼')
  expect(app.text).toMatch(/周启航.*收到了生日蛋糕 -¥13\.14/)
  const other = await openApp('/customDesigns/IM/my-gift', { as: 'promoter', mall: app.mall })
  expect(other.text).toMatch(/林小满.*送来了生日蛋糕 \+¥13\.14/)
})

it('sends a gift whose payment only the mall has heard of', async () => {
  const chatPage = `${chat}/index?conversationID=${conversationIDOf(promoter)}`
  const app = await openApp(chatPage, { as: 'shopper' })
  const gifts = () =>
    app.mall
      .of(chats)
      .between(shopper, promoter)
      .messages.filter(({ from, type }) => from === shopper && type === 'image')
  await app.open(`${chat}/payment/index`, { id: 3, to_user_id: promoter })
  await app.tap('立即支付')
  await app.tap('确定')
  app.mall.loseReply(mallApi.order.payment)
  vi.mocked(fetch).mockResolvedValueOnce(new Response('cake'))
  await payFromBalance(app)
  expect(gifts()).toHaveLength(0)
  await app.tap('关闭')
  await app.wait(500)
  expect(gifts()).toHaveLength(1)
})

it('leaves a gift that the mall refuses', async () => {
  const app = await openApp('/pages/user/index', { as: 'shopper' })
  await app.open(`${chat}/payment/index`, { id: 3 })
  expect([app.route, app.text]).toEqual(['/pages/user/index', expect.stringContaining('请选择收礼的人')])
})

it('gives another gift of the same kind, though the first was paid late and has been sent', async () => {
  const app = await openApp(`${chat}/index?conversationID=${conversationIDOf(promoter)}`, { as: 'shopper' })
  async function begin() {
    await app.open(`${chat}/payment/index`, { id: 3, to_user_id: promoter })
    await app.tap('立即支付')
    await app.tap('确定')
  }
  await begin()
  await app.tap('关闭')
  await app.tap('离开')
  payLate(app)
  await app.back()
  await app.wait(500)
  await begin()
  expect([app.has('收银台'), app.mall.callsOf(giftApi.create).length]).toEqual([true, 2])
})
