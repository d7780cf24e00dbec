import type { ChatSDK } from '@tencentcloud/lite-chat/professional'
import { refusalText } from '@/utils/server/failure'
import { NoReply } from '@/utils/server/transport'
import { ChatFailure } from '../service'

/** The package's codes for a network that fails, brings nothing in time, or isn't there. */
const lostCodes = [2800, 2801, 2805]

/** What the package does; its refusals come as a `ChatFailure`. */
export async function done<Result>(work: Promise<Result>): Promise<Result> {
  try {
    return await work
  } catch (failure) {
    if (failure instanceof ChatFailure) throw failure
    const code = failure instanceof Object && 'code' in failure ? Number(failure.code) : 0
    throw lostCodes.includes(code)
      ? new NoReply('no reply from the chat service')
      : new ChatFailure(code || 0, refusalText)
  }
}

/** The data of the package's replies. */
export const ask = async <Data>(call: Promise<{ data: Data }>) => (await done(call)).data

/** When the package tells this the next time. */
export const heard = (chat: ChatSDK, event: string) =>
  new Promise<void>((resolve) => {
    const listener = () => {
      chat.off(event, listener)
      resolve()
    }
    chat.on(event, listener)
  })
