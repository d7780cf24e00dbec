import { orAdvise, Refusal } from '@/utils/server/failure'
import type { LogIn } from './logins'

/** For a code that may have served though no reply came: with it another try would be refused. */
const newCode = '网络异常，验证码可能已失效，请重新获取'

/**
 * Enters with what the mall answers to a proof of who somebody is. A code serves only once: where a call on the way in
 * gets lost, the next try with the same proof goes on from the mall's answer.
 */
export function onceProven<Reply>(logIn: LogIn, goOn: (reply: Reply) => Promise<unknown>) {
  let answered: { proof: string; reply: Reply } | undefined

  return async function enter<const Proof extends object>(
    given: Proof,
    send: (given: Proof) => Promise<Reply>,
  ) {
    const proof = JSON.stringify(given)
    async function ask() {
      if (answered?.proof === proof) return answered.reply
      const hasCode = 'captcha' in given || 'code' in given
      const reply = await (hasCode ? orAdvise(send(given), newCode) : send(given))
      answered = { proof, reply }
      return reply
    }
    await logIn(ask, async (reply) => {
      try {
        await goOn(reply)
      } catch (failure) {
        if (failure instanceof Refusal) answered = undefined
        throw failure
      }
      answered = undefined
    })
  }
}
