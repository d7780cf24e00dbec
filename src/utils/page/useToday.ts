import { ref } from 'vue'
import { onPageShow, onPullDown, onReturn } from '@/platform/pages'
import { dayText } from '@/utils/values/dates'

/** The mall's day. Pages lie open past midnight: it is taken anew when somebody comes back or pulls the page down. */
export function useToday() {
  const today = ref(dayText(new Date()))
  const follow = () => void (today.value = dayText(new Date()))
  onPageShow(follow)
  onReturn(follow)
  onPullDown(follow)
  return { today, follow }
}
