import { openDialog } from '@/platform/dialogs'
import { openPage } from '@/platform/pages'
import ReportPopup from './ReportPopup.vue'

/** "更多" beside a member, or beside a post of theirs: it leads to the page where they are reported. */
export async function offerReport(userId = 0, cid = 0) {
  const reports = await openDialog<boolean>(ReportPopup)
  if (reports) openPage('/customDesigns/Brenquil/Sarvelle/personal/report', { id: userId, cid })
}
