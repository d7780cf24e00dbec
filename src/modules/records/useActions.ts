import { openPage } from '@/platform/pages'
import { useSubmit } from '@/utils/session/useSubmit'
import type { Action } from './types'

/** Where a page or a record leads. `changed`: what was done there, or by the action itself, concerns what is shown here. */
export function useActions(changed: () => void) {
  const open = (route: string) => openPage(route, {}, { on: { update: changed } })

  const { submit: press } = useSubmit(async ({ opens, run }: Action) => {
    if (opens) return open(opens)
    if ((await run?.()) === 'changed') changed()
  })
  return { open, press }
}
