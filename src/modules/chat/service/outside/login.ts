import TencentCloudChat, { type ChatSDK } from '@tencentcloud/lite-chat/professional'
import { NoReply } from '@/utils/server/transport'
import type { ChatLogin } from '../service'
import { ask, heard } from './asking'

const patienceMs = 15_000

/** Without a network the package tries for ever. */
export const inTime = <Result>(work: Promise<Result>) =>
  Promise.race([
    work,
    new Promise<never>((_, reject) => {
      setTimeout(() => reject(new NoReply('no reply from the chat service')), patienceMs)
    }),
  ])

/** The last login or log-out: it changes whom the package serves also when nobody waits for it any more. */
let lastChange: Promise<unknown> = Promise.resolve()

async function changeLogin(work: () => Promise<unknown>) {
  await inTime(lastChange)
  const change = work()
  lastChange = change.catch(() => {})
  await inTime(change)
}

/** The package stays with whoever has logged in, also when their signature has run out, until this is over. */
export const leave = (chat: ChatSDK) =>
  changeLogin(async () => {
    // It forgets them though the service refuses, or says nothing.
    if (chat.getLoginUser()) await chat.logout().catch(() => {})
  })

export const enter = (chat: ChatSDK, { user_id, user_sign }: ChatLogin) =>
  changeLogin(async () => {
    await ask(chat.login({ userID: user_id, userSig: user_sign }))
    if (!chat.isReady()) await heard(chat, TencentCloudChat.EVENT.SDK_READY)
  })
