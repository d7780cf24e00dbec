import { computed } from 'vue'
import { useLoad } from '@/utils/server/useLoad'
import { scaleApi, type ScaleProfile } from './api'

const loadProfile = async (): Promise<ScaleProfile> => (await scaleApi.head())?.user ?? {}

/** Who weighs themselves: their unit decides how weights read. */
export function useProfile() {
  const profile = useLoad(loadProfile, { isPart: true })
  return computed(() => profile.data ?? {})
}

/** A stored report with whom it is about, for a picture that can't change any more. */
export async function loadReport(id: number) {
  const user = await loadProfile()
  return { user, detail: await scaleApi.report({ id }, { showLoading: true }) }
}
