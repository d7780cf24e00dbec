import { given } from '@/utils/server/failure'
import { scaleApi } from './api'

/** A stored report, and whom it is about: their unit decides how weights read. */
export async function loadReport(id: number) {
  const { user } = await scaleApi.head()
  return { user, detail: await given(scaleApi.report({ id }, { showLoading: true })) }
}
