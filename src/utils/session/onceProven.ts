import { Refusal } from '@/utils/server/failure'

/**
 * Enters with what the mall answers to a proof of who somebody is. A code serves only once: where a call on the way in
 * gets lost, the next try with the same proof goes on from the mall's answer.
 */
export function onceProven<Reply>(goOn: (reply: Reply) => Promise<unknown>) {
  let answered: { proof: string; reply: Reply } | undefined

  return async function enter<const Proof extends object>(
    given: Proof,
    send: (given: Proof) => Promise<Reply>,
  ) {
    const proof = JSON.stringify(given)
    if (answered?.proof !== proof) answered = { proof, reply: await send(given) }
    try {
      await goOn(answered.reply)
    } catch (failure) {
      if (failure instanceof Refusal) answered = undefined
      throw failure
    }
    answered = undefined
  }
}
