import { given } from '@/utils/server/failure'
import { scaleApi } from './api'
import type { ScaleProfile } from './api'

/** Who weighs themselves: their unit decides how weights read. */
export const loadProfile = async (): Promise<ScaleProfile> => (await scaleApi.head())?.user ?? {}

/** A stored report, and whom it is about. */
export async function loadReport(id: number) {
  const user = await loadProfile()
  return { user, detail: await given(scaleApi.report({ id }, { showLoading: true })) }
}
