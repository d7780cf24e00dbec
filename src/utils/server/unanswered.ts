import { inject, onScopeDispose } from 'vue'
import { onPageShow, pageKey } from '@/platform/pages'
import { storedRecord } from '@/platform/storage'
import { isDuringTap } from '@/platform/taps'
import { useRootStore } from '@/store/root'
import { lostCode, NotSentAgain, Refusal } from './failure'
import { mayHaveArrived, NoReply } from './transport'

/**
 * What a tap asked the mall for may have been done though no reply came. Then the pages load anew, and who taps once
 * more is asked before the same goes out again, also after leaving the page or the app. Pages that can look whether it
 * has arrived do so: `sendOnce`.
 */

/** Later it is another wish. */
export const memoryMs = 10 * 60_000
/** The changes that wait for a reply or never got one, and since when. They outlast a session that ends meanwhile. */
const noted = storedRecord<Record<string, number>>('unanswered_changes', () => ({}))

/** Names a change without giving away what it says. */
function digestOf(text: string) {
  let digest = 0x811c9dc5
  for (let at = 0; at < text.length; at += 1) digest = Math.imul(digest ^ text.charCodeAt(at), 0x01000193)
  return (digest >>> 0).toString(36)
}

const notes = () => Object.entries(noted.get()).filter(([, since]) => Math.abs(Date.now() - since) < memoryMs)
const isNoted = (change: string) => notes().some(([known]) => known === change)

function forget(change: string) {
  noted.set(Object.fromEntries(notes().filter(([known]) => known !== change)))
}

function note(change: string) {
  noted.set({ ...Object.fromEntries(notes()), [change]: Date.now() })
}

const running = new Set<Tap>()
/** The one that sends: those before it wait, such as for a payment on a page over theirs. */
const latestTap = () => [...running].at(-1)
const reloads = new Set<() => void>()
/** How often a change has stayed unanswered, or been refused. */
let doubts = 0
/** The last of them that stayed unanswered. */
let lastLost = 0

/** Asks whether to send what may be there already; who thinks better of it has nothing more to be told. */
export async function askAgain() {
  const { askModal } = await import('@/platform/modal')
  const isWanted = await askModal({
    content: '刚才提交时网络异常，但可能已经成功。确定要再次提交吗？',
    confirmText: '再次提交',
    cancelText: '先去查看',
  })
  if (!isWanted) throw new NotSentAgain()
}

/** Sends a call that changes something; `wish` tells it from all others of the same person. */
export async function sendChange<Reply>(wish: string, send: () => Promise<Reply>): Promise<Reply> {
  const change = digestOf(`${useRootStore().userInfo?.user_id} ${wish}`)
  const tap = latestTap()
  const wasNoted = isNoted(change)
  if (wasNoted) await tap?.beforeAgain()
  if (tap) tap.change = change
  note(change)
  try {
    const reply = await send()
    forget(change)
    return reply
  } catch (failure) {
    if (mayHaveArrived(failure)) {
      failure.change = change
      tap?.lost.add(change)
    } else if (!wasNoted) forget(change)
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

/** What the pages show may not be so any more. */
function doubtPages(isRefused = false) {
  doubts += 1
  if (!isRefused) lastLost = doubts
  for (const reload of reloads) reload()
}

/** Somebody else, or another phone, may have been faster: the pages show how things stand. */
export const loadAnew = () => doubtPages(true)

/** What one tap sends. */
export class Tap {
  /** False for what a page sends by itself, such as what a scale has measured: to load anew might begin that again. */
  readonly isOfPerson = isDuringTap()
  /** The last change that went out meanwhile. */
  change: string | undefined
  beforeAgain: () => unknown = askAgain

  /** `lost`: what this and earlier taps of the same button have sent without a reply. */
  constructor(readonly lost = new Set<string>()) {
    running.add(this)
  }

  /** A page that has looked knows what has become of all that. */
  succeed() {
    if (this.beforeAgain === askAgain) return
    for (const change of this.lost) forget(change)
    this.lost.clear()
  }

  end() {
    running.delete(this)
  }

  /** Whether a failure leaves open what has been done. A reply that the page can't use says as little as none. */
  doubt(failure: unknown) {
    if (failure instanceof Refusal || failure instanceof NotSentAgain) return false
    // An upload fails with words of its own, before anything is changed.
    const hasWords = failure instanceof Error && 'msg' in failure && failure.name !== lostCode
    if (hasWords && !(failure instanceof NoReply)) return false
    const change = failure instanceof NoReply ? failure.change : this.change
    if (!change) return false
    // A lost one is noted since it went out.
    if (!(failure instanceof NoReply)) note(change)
    doubtPages()
    return true
  }
}

/**
 * Loads anew what may have changed: at once on the page in front, else when one comes back to it.
 * `keepsTyped`: not where somebody has typed, who would lose it. `reload` hears whether the mall has refused the change.
 */
export function reloadInDoubt(reload: (isRefused: boolean) => unknown, { keepsTyped = false } = {}) {
  const page = inject(pageKey, undefined)
  let known = doubts
  function look() {
    if (known === doubts || page?.state.visible === false) return
    const isRefused = known >= lastLost
    known = doubts
    if (isRefused && page?.isTicked) return
    if (!keepsTyped || !page?.isTyped) reload(isRefused)
  }
  onPageShow(look)
  reloads.add(look)
  onScopeDispose(() => reloads.delete(look))
}
