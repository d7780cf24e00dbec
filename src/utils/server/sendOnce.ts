import { NoReply } from './transport'

/**
 * For a call that makes something anew each time, such as a post. One whose reply got lost may have arrived:
 * `hasArrived` looks, at once and before the next try. `const add = sendOnce(api.add, isListed)`.
 */
export function sendOnce<Sent>(
  send: (sent: Sent) => Promise<unknown>,
  hasArrived: (sent: Sent) => Promise<boolean>,
) {
  let isUnsure = false
  return async (sent: Sent) => {
    if (!isUnsure || !(await hasArrived(sent))) {
      try {
        await send(sent)
      } catch (failure) {
        if (!(failure instanceof NoReply)) throw failure
        isUnsure = true
        if (!(await hasArrived(sent).catch(() => false))) throw failure
      }
    }
    isUnsure = false
  }
}

/**
 * For a call that turns something round each time, such as a like: another one would take back what has arrived.
 * `const setLike = turnRound(send, isLiked)`, then `await setLike(id, true)`.
 */
export function turnRound(turn: (id: number) => Promise<unknown>, isOn: (id: number) => Promise<boolean>) {
  const turns = new Map<number, (wanted: boolean) => Promise<void>>()
  return (id: number, wanted: boolean) => {
    const turnTo =
      turns.get(id) ??
      sendOnce<boolean>(
        () => turn(id),
        async (asked) => (await isOn(id)) === asked,
      )
    turns.set(id, turnTo)
    return turnTo(wanted)
  }
}
