import { useRootStore } from '@/store/root'

/** Where the app knows the person to be, from which the clinics' distances are counted. */
export function whereNow() {
  const { longitude = 0, latitude = 0 } = useRootStore().location ?? {}
  return { longitude, latitude }
}
