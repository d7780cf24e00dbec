import { ref, watch } from 'vue'
import { askModal } from '@/platform/modal'
import { usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { AddonDisabledModal, isAddonOff } from '@/utils/addonGate'
import { accepted } from '@/utils/failure'
import { useLoad } from '@/utils/useLoad'
import type { AnyLedger, Gate } from './types'

/** Loads what stands above the list, and closes the page to whom the reply doesn't admit. */
export function useSummary(ledger: AnyLedger) {
  const page = usePage()
  /** There is nothing to show to this person. */
  const isClosed = ref(false)

  async function turnAway(gate: Gate) {
    if ('notice' in gate) {
      toast(gate.notice)
      return page.backLater(1500)
    }
    const { content, leads, ...words } = gate
    const goesOn = content === undefined || (await askModal({ content, ...words }))
    if (goesOn && leads) page.redirect(leads)
    else page.back()
  }

  const info = useLoad(async () => {
    if (!ledger.info) return {}
    const reply = await ledger.info({})
    const isOff = isAddonOff(reply)
    const gate = isOff ? undefined : ledger.gate?.(reply)
    isClosed.value = isOff || Boolean(gate && ledger.infoFirst)
    if (isOff) void AddonDisabledModal(page.back)
    else if (gate) void turnAway(gate)
    return isOff || gate ? (reply.data ?? {}) : accepted(reply)
  })
  // The list goes on without its summary.
  watch(
    () => info.failure,
    (text) => !ledger.infoFirst && info.data === undefined && toast(text),
  )
  return { info, isClosed }
}
