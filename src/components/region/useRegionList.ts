import { shallowRef } from 'vue'
import { chooseOnWheels } from '@/components/wheels'
import { startLoading } from '@/platform/loading'
import { pageInFront } from '@/platform/pages'
import { reportFailure } from '@/utils/server/failure'
import { newestOnly } from '@/utils/server/useLoad'
import type { RegionNode } from '@/utils/place/regions'

/**
 * One list of the region picker. It loads in the background without a word; when the person wants it and it isn't there,
 * it is asked for again, and only then a failure is told.
 */
export function useRegionList(load: () => Promise<RegionNode[]>) {
  const items = shallowRef<RegionNode[]>([])
  const newest = newestOnly(load)
  let failure: unknown
  let running: Promise<boolean> | undefined

  async function run() {
    failure = undefined
    try {
      const answer = await newest()
      if (answer) items.value = answer.result
      return answer !== undefined
    } catch (error) {
      failure = error
      return false
    }
  }

  /** Answers whether the new items are there; a newer refresh takes over. */
  function refresh() {
    items.value = []
    running = run()
    return running
  }

  /** The items, after another try when there are none. */
  async function wanted() {
    await running
    if (!items.value.length) await refresh()
    return items.value
  }

  /** Lets the person choose; answers the chosen node of each wheel. */
  async function choose(title: string, selected: () => number[]) {
    const page = pageInFront()
    const stop = startLoading()
    const options = await wanted()
    stop()
    if (page.isLeaving()) return undefined
    if (failure) return reportFailure(failure)
    return chooseOnWheels(options, { title, selected: selected(), fields: { text: 'name', value: 'id' } })
  }

  return { items, refresh, wanted, choose }
}
