import { useRootStore } from '@/store/root'

/** The place that stores are near to; the middle of the capital until one is known. */
export function nearPlace() {
  const { location } = useRootStore()
  return {
    longitude: location?.longitude ?? '116.397827',
    latitude: location?.latitude ?? '39.909740',
  }
}
