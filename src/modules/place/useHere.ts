import { ref, shallowRef } from 'vue'
import { onPageShow } from '@/platform/pages'
import { failureText } from '@/utils/server/failure'
import { LocationUtil, type LocationResult } from '@/utils/place/location'

/** Where the phone is, by name; taken once the page shows and again when asked. */
export function useHere() {
  const here = shallowRef<LocationResult>()
  const failure = ref('')
  const locating = ref(false)

  async function locate() {
    if (locating.value) return
    locating.value = true
    failure.value = ''
    try {
      here.value = await LocationUtil.getLocation({ fetchPCD: true })
    } catch (error) {
      console.info('获取位置失败:', error)
      failure.value = failureText(error) ?? '定位失败'
    }
    locating.value = false
  }

  onPageShow(() => {
    if (!here.value) void locate()
  })
  return { here, failure, locating, locate }
}
