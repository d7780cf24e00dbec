import { ref } from 'vue'
import { storedText } from '@/platform/storage'

const stored = storedText('physiotherapist_name', { personal: true })
const known = ref<string>()

/** What the shop calls its therapists. */
export const therapistTitle = () => (known.value ?? stored.get()) || '理疗师'

export function keepTherapistTitle(title = '') {
  known.value = title
  stored.set(title)
}
