import { inject, onScopeDispose, readonly, ref } from 'vue'
import { onPageShow, pageKey } from '@/platform/pages'
import { isLoginMissing, Refusal, reportFailure } from '@/utils/server/failure'
import { loginModel } from '@/utils/session/session'
import { loadAnew, Tap } from '@/utils/server/unanswered'

/**
 * Runs `work` once at a time: from the tap until the page has moved on, further taps do nothing.
 * A refusal of the server is shown, and the pages load anew, as somebody may have been faster; what was typed stays. Who
 * isn't logged in is led to the login. What stays without a reply may have been done: the pages load anew, too, and the
 * next tap asks before it sends the same again.
 */
export function useSubmit<Arguments extends unknown[]>(work: (...values: Arguments) => Promise<unknown>) {
  const busy = ref(false)
  let running = false
  let tap: Tap | undefined
  const lost = new Set<string>()
  const page = inject(pageKey, undefined)

  /** The way back may have been arranged: a second tap in that second must not send again. */
  function release() {
    if (!running && page?.isMovingOn) setTimeout(release, 100)
    else busy.value = running
  }

  async function submit(...values: Arguments) {
    if (busy.value) return
    busy.value = running = true
    tap = new Tap(lost)
    try {
      await work(...values)
      tap.succeed()
    } catch (failure) {
      reportFailure(failure, tap.doubt(failure))
      if (isLoginMissing(failure)) loginModel()
      else if (failure instanceof Refusal && tap.isOfPerson) loadAnew()
    } finally {
      tap.end()
      running = false
      release()
    }
  }
  onPageShow(() => {
    busy.value = running
  })
  // What it still waits for, such as an answer of the person, may never come.
  onScopeDispose(() => tap?.end())
  return { submit, busy: readonly(busy) }
}
