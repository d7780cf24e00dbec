import { NoReply } from './transport'

/**
 * For a call that turns something round each time, such as a like. One whose reply got lost may have arrived, and the
 * next would take it back: `isOn` asks how things are. `const setLike = turnRound(send, isLiked)`, then
 * `await setLike(id, true)`.
 */
export function turnRound(turn: (id: number) => Promise<unknown>, isOn: (id: number) => Promise<boolean>) {
  const unsure = new Set<number>()
  return async (id: number, wanted: boolean) => {
    const isDone = async () => (await isOn(id)) === wanted
    if (!unsure.has(id) || !(await isDone())) {
      try {
        await turn(id)
      } catch (failure) {
        if (!(failure instanceof NoReply)) throw failure
        unsure.add(id)
        if (!(await isDone().catch(() => false))) throw failure
      }
    }
    unsure.delete(id)
  }
}
