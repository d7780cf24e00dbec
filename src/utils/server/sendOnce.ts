import { NoReply } from './transport'
import { hasLooked } from './unanswered'

/**
 * For a call that makes something anew each time, such as a post. One whose reply got lost may have arrived:
 * `hasArrived` looks, at once and before the next try. What was changed since goes to what has arrived by `correct`,
 * else it counts as new. `const add = sendOnce(api.add, isListed)`.
 */
export function sendOnce<Sent>(
  send: (sent: Sent) => Promise<unknown>,
  hasArrived: (sent: Sent) => Promise<boolean>,
  correct: (sent: Sent) => Promise<unknown> = send,
) {
  let lost: { sent: Sent } | undefined

  async function sendFirst(sent: Sent) {
    try {
      await send(sent)
    } catch (failure) {
      if (!(failure instanceof NoReply)) throw failure
      lost = { sent }
      if (!(await hasArrived(sent).catch(() => false))) throw failure
    }
    lost = undefined
  }

  return async (sent: Sent) => {
    if (!lost) return sendFirst(sent)
    const isThere = await hasArrived(lost.sent)
    hasLooked()
    if (!isThere) return sendFirst(sent)
    if (JSON.stringify(sent) !== JSON.stringify(lost.sent)) await correct(sent)
    lost = undefined
  }
}

/**
 * For a call that turns something round each time, such as a like: another one would take back what has arrived.
 * `const setLike = turnRound(send, isLiked)`, then `await setLike(id, true)`.
 */
export function turnRound(turn: (id: number) => Promise<unknown>, isOn: (id: number) => Promise<boolean>) {
  const lost = new Set<number>()
  return async (id: number, wanted: boolean) => {
    if (!lost.has(id) || (await isOn(id)) !== wanted) {
      hasLooked()
      try {
        await turn(id)
      } catch (failure) {
        if (!(failure instanceof NoReply)) throw failure
        lost.add(id)
        if ((await isOn(id).catch(() => !wanted)) !== wanted) throw failure
      }
    }
    lost.delete(id)
  }
}
