import { scanCode } from '@/platform/scan'
import { toast } from '@/platform/toast'

/** Scans the code that a customer shows; nothing when there was none, which the clerk has been told. */
export async function scanTicket(unreadable: () => unknown = () => toast('核销不正确'), cancelled?: string) {
  const code = await scanCode(cancelled)
  if (code === '') unreadable()
  return code || undefined
}
