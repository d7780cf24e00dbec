/**
 * For what may be asked for again before the reply has come, by any page: a reply no longer counts once that to a later
 * question is there, and who has waited for it gets a new one.
 */
export function inOrder() {
  let asked = 0
  let answered = 0
  return async function answer<Reply>(ask: () => Promise<Reply>): Promise<Reply> {
    const mine = (asked += 1)
    const reply = await ask()
    if (mine < answered) return answer(ask)
    answered = mine
    return reply
  }
}
