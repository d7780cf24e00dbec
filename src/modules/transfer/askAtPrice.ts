import { askModal } from '@/platform/modal'
import { pageInFront } from '@/platform/pages'

/**
 * Asks before something is exchanged at a price that moves, which is read again first. Where `given`, what the amount
 * brings, is no longer what the page has shown, the question names it.
 */
export async function askAtPrice(question: string, given: () => string, readPrice: () => Promise<unknown>) {
  const page = pageInFront()
  const shown = given()
  // Without a new price the last one stands: the server counts with its own.
  await readPrice().catch(() => undefined)
  if (page.isLeaving()) return false
  const now = given()
  return askModal({ content: now === shown ? question : `价格已变动，现在可兑换${now}。${question}` })
}
