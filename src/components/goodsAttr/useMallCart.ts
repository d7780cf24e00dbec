import { askModal } from '@/platform/modal'
import { mallApi } from '@/utils/api'
import { cartApi } from '@/utils/api/cart'
import { NoReply } from '@/utils/server/transport'

interface NewLine {
  goods_id: number
  attr_id: number
  num: number
}

/** Puts goods into the mall's cart, and not twice because a reply was lost. */
export function useMallCart() {
  /** What has been sent without an answer: it may lie in the cart, or not. */
  let unanswered: NewLine | undefined

  async function isWanted({ attr_id, num }: NewLine) {
    if (unanswered?.attr_id !== attr_id) return true
    const lines = (await mallApi.cart.list()).flatMap(({ list }) => list)
    const held = lines.find((line) => line.attr_id === attr_id)?.num ?? 0
    if (held < unanswered.num) return true
    const content = `购物车里已有${held}件，还要再加${num}件吗？`
    return askModal({ content, confirmText: '再加', cancelText: '不加了' })
  }

  return async (line: NewLine) => {
    if (await isWanted(line)) {
      try {
        await cartApi.add(line, { showLoading: true })
      } catch (failure) {
        if (failure instanceof NoReply) unanswered = line
        throw failure
      }
    }
    unanswered = undefined
  }
}
