import { openDialog } from '@/platform/dialogs'
import { storedText } from '@/platform/storage'
import { dayText } from '@/utils/values/dates'
import NoticeDialog from './NoticeDialog.vue'

interface Notice {
  title: string
  /** HTML of the server. */
  html: string
  button?: string
  /** With a cross, too. */
  closeable?: boolean
  /** The storage key under which the day of the last showing is kept: then it shows once a day. */
  onceADay?: string
}

/** Shows a notice that the mall has written for a page. */
export async function showNotice({ title, html, button = '我已知晓', closeable = false, onceADay }: Notice) {
  const today = dayText(new Date())
  const shown = onceADay ? storedText(onceADay) : undefined
  if (shown?.get() === today) return
  shown?.set(today)
  await openDialog(NoticeDialog, { title, html, button, closeable })
}
