import { openDialog } from '@/platform/dialogs'
import { pageInFront } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { qrCodeQueueApi } from './api'
import CodeMask from './CodeMask.vue'

/** Shows the code of a place, once the mall has drawn it. */
export async function showBoostCode(id: number) {
  const page = pageInFront()
  const { boost_qr_url } = await qrCodeQueueApi.getSchedulingDetail({ id }, { showLoading: true })
  if (page.isLeaving()) return
  if (boost_qr_url) await openDialog(CodeMask, { codeUrl: boost_qr_url })
  else toast('助力码生成中，请稍后点击重试')
}
