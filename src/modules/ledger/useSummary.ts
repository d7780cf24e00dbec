import { ref } from 'vue'
import { askModal } from '@/platform/modal'
import { onPageShow, usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { useRootStore } from '@/store/root'
import { addonOffNotice, isAddonOff } from '@/utils/mall/addonGate'
import { accepted, answered, failureText, Refusal, refusalText, logInFirst } from '@/utils/server/failure'
import { useLoad } from '@/utils/server/useLoad'
import { writesSoFar } from '@/utils/server/request'
import type { ApiReply } from '@/utils/server/contract'
import type { AnyLedger, Gate } from './types'

/**
 * Loads what stands above the list, once the page asks for it, and closes the page to whom the reply doesn't admit.
 * `query` tells what the person has narrowed it to.
 */
export function useSummary(ledger: AnyLedger, query: () => Record<string, unknown>) {
  const page = usePage()
  /** There is nothing to show to this person. */
  const isClosed = ref(false)
  /** The page is open without its figures; its list waits until it is asked for. */
  const isRefused = ref(false)

  function gateOf(reply: ApiReply<Record<string, unknown> | null>) {
    // A guest may log in on the page.
    if (reply.code === logInFirst) return undefined
    const off = ledger.whenOff !== 'notice' && isAddonOff(reply) ? addonOffNotice : undefined
    // A page may read `is_enable` in a way of its own, such as whether the member takes part.
    return reply.code === 0 ? (ledger.gate?.(reply) ?? off) : (off ?? ledger.gate?.(reply))
  }

  /** What a person who has gone on meanwhile is told when they come back. */
  let untold: Gate | undefined
  onPageShow(() => untold && turnAway(untold))

  async function turnAway(gate: Gate) {
    untold = page.isLeaving() ? gate : undefined
    if (untold) return
    if ('notice' in gate) {
      toast(gate.notice || refusalText)
      return page.backLater(1500)
    }
    if ('leavesIn' in gate) return page.backLater(gate.leavesIn)
    const { content, leads, ...words } = gate
    const goesOn = content === undefined || (await askModal({ content, ...words }))
    if (goesOn && leads) page.redirect(leads)
    else page.back()
  }

  async function load(asked: Record<string, unknown>) {
    if (!ledger.info) return {}
    const reply = await answered(ledger.info(asked))
    const gate = gateOf(reply)
    isClosed.value = gate !== undefined
    if (gate) {
      void turnAway(gate)
      return reply.data ?? {}
    }
    isRefused.value =
      reply.code !== 0 && reply.code !== logInFirst && ledger.infoFirst === 'reply' && !info.data
    if (!isRefused.value) return accepted(reply)
    toast(failureText(new Refusal(reply)))
    return {}
  }
  /** What the figures that show were asked with. */
  let shown: object | undefined
  /** Who is logged in, and what has been changed so far. */
  const standing = () => `${useRootStore().token} ${writesSoFar()}`
  let askedAt = ''
  const info = useLoad(
    async () => {
      const asked = query()
      const now = standing()
      try {
        const summary = await load(asked)
        shown = asked
        askedAt = now
        return summary
      } catch (failure) {
        // Those of other days, or of another tab, would stand for these.
        const isOther = shown && asked !== shown && !ledger.infoForAll
        if (isOther && asked === query()) info.data = undefined
        throw failure
      }
    },
    // The list goes on without its summary.
    { immediate: false, isPart: !ledger.infoFirst, isHolding: true },
  )
  /** On the way back: figures that nothing has changed since stay where there are no new ones. */
  const refresh = () => (standing() === askedAt ? info.load() : info.renew())
  return { info, refresh, isClosed, isRefused }
}
