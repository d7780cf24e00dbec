import { askModal } from '@/platform/modal'
import { pageInFront } from '@/platform/pages'
import type { CartGroup, CartPieces } from '@/utils/api/records/cart'
import { listed } from '@/utils/server/failure'
import { mayHaveArrived } from '@/utils/server/transport'
import { hasLooked } from '@/utils/server/unanswered'

interface FilledCart<Answer> {
  /** What lies in it. Where nobody can tell, the shopper is asked as with any other call. */
  list?: () => Promise<CartGroup[]>
  add: (lines: readonly CartPieces[]) => Promise<Answer>
}

const countOf = (lines: readonly { num: number }[]) => lines.reduce((sum, { num }) => sum + num, 0)
const isAmong = (lines: readonly CartPieces[]) => (line: CartPieces) =>
  lines.some(({ attr_id }) => attr_id === line.attr_id)

/** Puts goods into a cart, and not twice because a reply was lost. */
export function usePutIntoCart() {
  /** What has been sent without an answer: it may lie in the cart, or not. */
  let unanswered: readonly CartPieces[] = []

  /** What is still to be sent: of goods that did arrive, the shopper may not want more. */
  async function missing(lines: readonly CartPieces[], { list }: Pick<FilledCart<unknown>, 'list'>) {
    const unsure = unanswered.filter(isAmong(lines))
    if (!list || !unsure.length) return lines
    const page = pageInFront()
    const inCart = await listed(list())
    hasLooked()
    const held = inCart
      .flatMap((group) => group.list)
      .filter((line) => unsure.some(({ attr_id, num }) => line.attr_id === attr_id && line.num >= num))
    const arrived = lines.filter(({ attr_id }) => held.some((line) => line.attr_id === attr_id))
    if (!arrived.length) return lines
    const content = `购物车里已有${countOf(held)}件，还要再加${countOf(arrived)}件吗？`
    const wantsMore =
      !page.isLeaving() && (await askModal({ content, confirmText: '再加', cancelText: '不加了' }))
    return wantsMore ? lines : lines.filter((line) => !arrived.includes(line))
  }

  return async <Answer>(lines: readonly CartPieces[], cart: FilledCart<Answer>) => {
    const rest = await missing(lines, cart)
    const others = unanswered.filter((line) => !isAmong(lines)(line))
    let answer: Answer | undefined
    try {
      if (rest.length) answer = await cart.add(rest)
    } catch (failure) {
      if (mayHaveArrived(failure)) unanswered = [...others, ...lines]
      throw failure
    }
    unanswered = others
    return answer
  }
}
