import { useRootStore } from '@/store/root'
import { deepClone } from '@/utils/values/data'
import { NotSentAgain } from './failure'
import { NoReply } from './transport'
import { askAgain, hasLooked, lookFirst, memoryMs } from './unanswered'

/**
 * For a call that makes something anew each time, such as a post. One whose reply got lost may have arrived:
 * `findArrived` looks for what was sent, at once and before the next try. What was changed since goes to what has
 * arrived by `correct`; without it the person is asked whether it is to be another one. So they are where `findArrived`
 * answers null: nobody can tell.
 * `const add = sendOnce(api.add, findListed)`: `add(post)` answers what was found, where no reply has told of it.
 */
export function sendOnce<Sent, Found>(
  send: (sent: Sent) => Promise<unknown>,
  findArrived: (sent: Sent) => Promise<Found | false | null | undefined>,
  correct?: (sent: Sent, arrived: Found) => Promise<unknown>,
) {
  interface Lost {
    sent: Sent
    at: number
    /** Whose login it was. */
    token: string
    arrived?: Found | false | null
    isCorrected?: true
  }
  let lost: Lost | undefined

  /** It may be kept for as long as the app runs: later it is another wish, and after a new login another person's. */
  function forgetOld() {
    const isKnown = lost && lost.token === useRootStore().token && Date.now() - lost.at < memoryMs
    if (!isKnown) lost = undefined
  }

  async function sendFirst(sent: Sent) {
    // A form's values go on changing.
    const asSent = deepClone(sent)
    let arrived: Found | false | null | undefined
    try {
      await send(sent)
    } catch (failure) {
      if (!(failure instanceof NoReply)) throw failure
      lost = { sent: asSent, at: Date.now(), token: useRootStore().token }
      arrived = await findArrived(asSent).catch(() => undefined)
      if (!arrived) throw failure
      hasLooked()
    }
    lost = undefined
    return arrived
  }

  return async (sent: Sent) => {
    forgetOld()
    if (!lost) return sendFirst(sent)
    const arrived = (lost.arrived ||= await findArrived(lost.sent))
    if (arrived !== null) hasLooked()
    if (!arrived) return sendFirst(sent)
    const isChanged = lost.isCorrected || JSON.stringify(sent) !== JSON.stringify(lost.sent)
    if (isChanged && !correct) {
      await askAgain()
      return sendFirst(sent)
    }
    if (isChanged) {
      // Its reply may get lost as well: then nobody knows which of the two holds.
      lost.isCorrected = true
      await correct?.(sent, arrived)
    }
    lost = undefined
    return isChanged ? undefined : arrived
  }
}

/** `sendOnce` for what may be there already in the same words: only one more than before has just arrived. */
export function sendOneMore<Sent>(
  send: (sent: Sent) => Promise<unknown>,
  countEqual: (sent: Sent) => Promise<number>,
) {
  let before: number | undefined
  return sendOnce(
    async (sent: Sent) => {
      before = await countEqual(sent).catch(() => undefined)
      return send(sent)
    },
    async (sent) => (before === undefined ? null : (await countEqual(sent)) > before),
  )
}

/**
 * For a call that turns something round each time, such as a like: another one would take back what has arrived, also
 * from the next page. `const setLike = turnRound(send, isLiked)`, then `await setLike(id, true)`.
 */
export function turnRound<Id = number>(
  turn: (id: Id) => Promise<unknown>,
  isOn: (id: Id) => Promise<boolean>,
) {
  return async (id: Id, wanted: boolean) => {
    const isTurned = async () => (await isOn(id)) === wanted
    lookFirst(async () => {
      if (await isTurned()) throw new NotSentAgain()
    })
    try {
      await turn(id)
    } catch (failure) {
      if (failure instanceof NotSentAgain) return
      if (!(failure instanceof NoReply) || !(await isTurned().catch(() => false))) throw failure
    }
  }
}
