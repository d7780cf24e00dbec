import { usePage } from '@/platform/pages'
import { storedText } from '@/platform/storage'
import { toast } from '@/platform/toast'
import { Refusal } from '@/utils/server/failure'
import { logGoodsInviter } from '@/utils/session/goodsInviter'

const seenGoodsEntry = storedText('dravik_goods_id')

/**
 * Notes which goods a page was opened for. Answers how they are asked for: where the mall has none, the page says so and
 * closes.
 */
export function useOpenedGoods(openedFor: number) {
  const page = usePage()
  seenGoodsEntry.set(String(openedFor || ''))

  return async function ask<Goods>(goodsId: number, call: () => Promise<Goods>) {
    try {
      if (!goodsId) throw new Refusal({ code: 1, msg: '商品不存在', data: null })
      return await call()
    } catch (failure) {
      if (!(failure instanceof Refusal) || page.isLeaving()) throw failure
      toast(failure.message)
      page.backLater(500)
      // The notice is enough: a page that closes doesn't say it once more, with another try.
      return new Promise<Goods>(() => {})
    }
  }
}
export type AskForGoods = ReturnType<typeof useOpenedGoods>

/** The same, and tells the mall who led there. */
export function useVisitedGoods(openedFor: number): AskForGoods {
  void logGoodsInviter(openedFor)
  return useOpenedGoods(openedFor)
}
