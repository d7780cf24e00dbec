import { useRootStore } from '@/store/root'

/** Where the member was last, as the community takes it: empty for who was never located. */
export function lastPlace() {
  const { location } = useRootStore()
  return { longitude: String(location?.longitude ?? ''), latitude: String(location?.latitude ?? '') }
}
