import { openPage } from '@/platform/pages'
import { NoReply } from '@/utils/server/transport'
import { useSubmit } from '@/utils/server/useSubmit'
import type { Action } from './types'

/** Where a page or a record leads. `changed`: what was done there, or by the action itself, concerns what is shown here. */
export function useActions(changed: () => void) {
  const open = (route: string) => openPage(route, {}, { on: { update: changed } })

  const { submit: press } = useSubmit(async ({ opens, run }: Action) => {
    if (opens) return open(opens)
    try {
      if ((await run?.()) === 'changed') changed()
    } catch (failure) {
      // It may have been done: another try would be refused for that.
      if (failure instanceof NoReply) changed()
      throw failure
    }
  })
  return { open, press }
}
