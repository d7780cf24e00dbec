import { expect, it, vi } from 'vitest'
import { openApp } from '@tests/kit'
import { startSession } from '@/utils/session/session'
import type { ConnectChat, HearChat } from './service/service'
import { useChat } from './session'

const service = vi.hoisted(() => ({
  happened: [] as string[],
  hear: undefined as HearChat | undefined,
  leave: () => {},
}))

vi.mock('./service/demoService', () => ({
  connectChat: (async ({ user_id }, hear) => {
    service.happened.push(`${user_id} comes`)
    service.hear = hear
    const logOut = async () => {
      await new Promise<void>((resolve) => (service.leave = resolve))
      service.happened.push(`${user_id} has left`)
    }
    return { logOut } as Awaited<ReturnType<ConnectChat>>
  }) satisfies ConnectChat,
}))

it('logs the next person in once the last one has left, however long that takes', async () => {
  const app = await openApp('/pages/user/index', { as: 'shopper' })
  const chat = useChat()
  await chat.ready()
  await startSession('demo-102')
  void chat.ready()
  await app.settle()
  service.leave()
  await app.settle()
  expect(service.happened).toEqual(['101 comes', '101 has left', '102 comes'])
})

it('logs the next person in when the last one has gone before the service had come', async () => {
  const app = await openApp('/pages/user/index', { as: 'shopper' })
  service.happened.length = 0
  const chat = useChat()
  chat.ready().catch(() => {})
  await startSession('demo-102')
  void chat.ready()
  await app.settle()
  expect(service.happened).toEqual(['102 comes'])
})

it('says that another device has taken the chat over, and takes it back', async () => {
  const app = await openApp('/customDesigns/IM/IMKit/components/IMConversation/index', { as: 'shopper' })
  service.happened.length = 0
  service.hear?.('loggedOut', 'elsewhere')
  await app.settle()
  const words = '账号已在其他设备登录聊天，点击在本机重新登录'
  await app.tap(words)
  expect([service.happened, app.has(words)]).toEqual([['101 comes'], false])
})

it('shows that somebody writes for as long as they were heard last', async () => {
  const app = await openApp('/pages/user/index', { as: 'shopper' })
  const chat = useChat()
  await chat.ready()
  const type = (isTyping: boolean) => service.hear?.('typing', { userID: '7', isTyping })
  type(true)
  type(false)
  await app.wait(20_000)
  type(true)
  await app.wait(20_000)
  expect(chat.typing).toEqual(['7'])
  await app.wait(20_000)
  expect(chat.typing).toEqual([])
})
