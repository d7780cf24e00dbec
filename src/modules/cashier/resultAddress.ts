import { formatAddress, pageStack, type OwnPage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import type { PayOrder } from '@/utils/api/records/payment'

export const defaultSuccessPage = '/plugins/pages/order/list?tabIndex=2'

export const storeSource = 6
/** Whether a page is the one that many kinds of orders share, which tells how the payment went. */
export const tellsResult = (target: string) => target.includes('plugins2/Store/pay/paysuccess')

/** The mall may name a page that this release lacks. */
async function existing(target: string) {
  const isThere = await pageStack()
    .has(target)
    .catch(() => true)
  return isThere ? target : defaultSuccessPage
}

/**
 * Tells that the money is there, and goes on to the page that follows, if there is one. `paid` is told once that can be
 * opened: until then nothing else is sold.
 */
export async function goOnPaid(
  page: OwnPage,
  target: string | undefined,
  trade: Pick<PayOrder, 'source' | 'trade_id'>,
  paid = () => {},
) {
  toast('支付成功')
  const result = target && resultAddress(await existing(target), 1, trade)
  paid()
  if (result) page.redirect(result)
}

/** The page after a payment. */
export function resultAddress(
  target: string,
  payCode: 0 | 1,
  { source, trade_id }: Pick<PayOrder, 'source' | 'trade_id'>,
) {
  if (!tellsResult(target)) return target
  const [route = '', query = ''] = target.split('?')
  const known = Object.fromEntries(new URLSearchParams(query))
  const submitKey = source === storeSource ? 'Store' : undefined
  return formatAddress({ route, query: { ...known, payCode, trade_id, submitKey } })
}
