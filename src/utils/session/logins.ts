import { TooLate } from '@/utils/server/failure'

/**
 * The logins to one session. Whoever has tapped "登录" last stays in, whatever still comes of a login before theirs; but
 * until theirs has succeeded, a slow one counts.
 */
export function createLogins() {
  let taps = 0
  /** The last login that was answered; the one before it again, where its session couldn't be begun. */
  let last = 0

  return async function logIn<Reply>(ask: () => Promise<Reply>, enter: (reply: Reply) => Promise<unknown>) {
    const mine = (taps += 1)
    let before: number | undefined
    const checkOrder = () => {
      if (mine < last) throw new TooLate()
    }
    try {
      const reply = await ask()
      checkOrder()
      before = last
      last = mine
      await enter(reply)
      return reply
    } catch (failure) {
      checkOrder()
      last = before ?? last
      throw failure
    }
  }
}

export type LogIn = ReturnType<typeof createLogins>
