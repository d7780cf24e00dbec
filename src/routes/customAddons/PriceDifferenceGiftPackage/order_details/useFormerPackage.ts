import { goOnPaid } from '@/modules/cashier/resultAddress'
import { isTradePaid } from '@/modules/cashier/trades'
import { usePage, usePageSubject } from '@/platform/pages'
import type { CreatedOrder } from '@/utils/api/records/checkout'
import { openTrades } from '@/utils/phone/openTrades'
import { askAgain } from '@/utils/server/unanswered'

/** No list has a package that isn't paid: of one that a payment app still has the phone alone knows. */
export function useFormerPackage(successPage: string) {
  const page = usePage()
  const subject = usePageSubject()

  return {
    /** Before another is ordered; nothing where the former has been paid meanwhile. */
    async lookFor() {
      const former = openTrades.on(subject, Date.now()).at(-1)
      if (!former) return {}
      if (await isTradePaid(former)) {
        openTrades.end(former)
        goOnPaid(page, successPage, former)
        return undefined
      }
      if (former.state === 'sent') await askAgain()
      return {}
    },
    keep({ transaction }: CreatedOrder) {
      if (!transaction?.trade_no) return
      const { trade_no, trade_id } = transaction
      openTrades.keep({ trade_no, trade_id, page: subject, wish: null, order: {}, seenAt: Date.now() })
    },
  }
}
