import { onScopeDispose } from 'vue'
import { housekeeperApi, type TrackedPage } from './api'

const startsAfterMs: Partial<Record<TrackedPage, number>> = {
  APPLY_SERVICE: 500,
  APPLY_DECORATOR: 500,
  SERVICE_CENTER_LIST: 500,
}
const beatMs = 10_000

/** Nobody on the page waits for these calls, so nobody is told of one that got lost. */
const quietly = <Reply>(call: Promise<Reply>) => call.catch(() => undefined)

/** Tells the mall how long somebody stays on a page, with the id of whom it shows. */
export function usePageTime(key: TrackedPage, detail_id?: number) {
  let id = 0
  const start = setTimeout(async () => {
    const visit = await quietly(housekeeperApi.enterPage({ key, detail_id }))
    id = visit?.id ?? 0
  }, startsAfterMs[key] ?? 0)

  const tell = (is_open: 0 | 1) => quietly(housekeeperApi.stayOnPage({ key, detail_id, id, is_open }))
  const beat = setInterval(() => tell(1), beatMs)
  onScopeDispose(() => {
    clearTimeout(start)
    clearInterval(beat)
    void tell(0)
  })
}
