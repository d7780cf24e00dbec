import type { OwnPage } from '@/platform/pages'
import { isLoginMissing, Refusal, reportFailure } from './failure'

/** What a page is nothing without: refused, it says why and closes, unless a login helps. `orLeave(page, api.shop({ id }))` */
export async function orLeave<Data>(page: OwnPage, call: Promise<Data>, ms?: number): Promise<Data> {
  try {
    return await call
  } catch (failure) {
    if (failure instanceof Refusal && !isLoginMissing(failure) && !page.isLeaving()) {
      reportFailure(failure)
      page.backLater(ms)
    }
    throw failure
  }
}
