import type { IconEntry } from '@/decorate/icons'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

/** An entry page that the demo mall can answer. */
export interface DemoApp extends IconEntry {
  btnText: string
  route: string
  query: Record<string, string | number>
}

export const devApi = coreApi('dev', {
  apps: get<{}, { subject: string; apps: DemoApp[] }[]>('apps'),
})
