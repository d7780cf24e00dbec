import { defineStore } from 'pinia'
import { inject, markRaw, onScopeDispose } from 'vue'
import { onPageShow, pageKey } from '@/platform/pages'
import { whenSignedOut } from '@/store/signedOut'
import { NotSentAgain, Refusal } from './failure'
import { mayHaveArrived, NoReply } from './transport'

/**
 * What a tap asked the mall for may have been done though no reply came. Then the pages load anew, and who taps once
 * more is asked before the same goes out again. Pages that can look whether it has arrived do so: `sendOnce`.
 */

/** Later it is another wish. */
const memoryMs = 10 * 60_000
/** The changes that stayed unanswered, and since when. */
const useUnanswered = defineStore('unanswered', () => {
  const since = markRaw(new Map<string, number>())
  whenSignedOut(() => since.clear())
  return { since }
})
const running = new Set<Tap>()
/** The one that sends: those before it wait, such as for a payment on a page over theirs. */
const latestTap = () => [...running].at(-1)
const reloads = new Set<() => void>()
/** How often a change has stayed unanswered. */
let doubts = 0

function isUnanswered(change: string) {
  return Date.now() - (useUnanswered().since.get(change) ?? -memoryMs) < memoryMs
}

/** Asks whether to send what may be there already; who thinks better of it has nothing more to be told. */
export async function askAgain() {
  const { askModal } = await import('@/platform/modal')
  const isWanted = await askModal({
    content: '刚才的提交没有收到回复，可能已经成功。请先核对，确定要再次提交吗？',
    confirmText: '再次提交',
  })
  if (!isWanted) throw new NotSentAgain()
}

/** Sends a call that changes something; `change` tells it from all others. */
export async function sendChange<Reply>(change: string, send: () => Promise<Reply>): Promise<Reply> {
  const tap = latestTap()
  if (isUnanswered(change)) await tap?.beforeAgain()
  if (tap) tap.change = change
  try {
    const reply = await send()
    useUnanswered().since.delete(change)
    return reply
  } catch (failure) {
    if (mayHaveArrived(failure)) failure.change = change
    throw failure
  }
}

/** What the tap does in place of asking before it sends again what may have arrived. It throws where nothing is to be sent. */
export function lookFirst(look: () => unknown) {
  const tap = latestTap()
  if (tap) tap.beforeAgain = look
}

/** For a page that has looked itself, or asked, whether what stayed without a reply has arrived: the tap goes on. */
export const hasLooked = () => lookFirst(() => {})

/** What one tap sends. */
export class Tap {
  /** The last change that went out meanwhile. */
  change: string | undefined
  beforeAgain: () => unknown = askAgain

  constructor() {
    running.add(this)
  }

  end() {
    running.delete(this)
  }

  /** Whether a failure leaves open what has been done. A reply that the page can't use says as little as none. */
  doubt(failure: unknown) {
    if (failure instanceof Refusal || failure instanceof NotSentAgain) return false
    // An upload fails with words of its own, before anything is changed.
    if (failure instanceof Error && !(failure instanceof NoReply) && 'msg' in failure) return false
    const change = failure instanceof NoReply ? failure.change : this.change
    if (!change) return false
    useUnanswered().since.set(change, Date.now())
    doubts += 1
    for (const reload of reloads) reload()
    return true
  }
}

/**
 * Loads anew what may have changed without a reply: at once on the page in front, else when one comes back to it.
 * `keepsTyped`: not where somebody has typed, who would lose it.
 */
export function reloadInDoubt(reload: () => unknown, { keepsTyped = false } = {}) {
  const page = inject(pageKey, undefined)
  let known = doubts
  function look() {
    if (known === doubts || page?.state.visible === false) return
    known = doubts
    if (!keepsTyped || !page?.isTyped) reload()
  }
  onPageShow(look)
  reloads.add(look)
  onScopeDispose(() => reloads.delete(look))
}
