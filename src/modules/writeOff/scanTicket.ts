import { scanCode } from '@/platform/scan'
import { toast } from '@/platform/toast'

/** Scans the code that a customer shows; nothing when there was none, which the clerk has been told. */
export async function scanTicket() {
  const code = await scanCode()
  if (code === '') toast('核销不正确')
  return code || undefined
}
