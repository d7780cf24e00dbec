import { onPageShow, useQuery } from '@/platform/pages'
import { accepted } from '@/utils/server/failure'
import { useSubmit } from '@/utils/server/useSubmit'
import { keepInviter } from '@/utils/session/inviter'
import { requireLoginOnce } from '@/utils/session/session'
import { qrCodeQueueApi } from './api'

/**
 * The code that has opened a page: `use` gets it each time the page shows, once its person is logged in, and until it
 * is forgotten.
 */
export function useScannedCode(use: (codeId: number) => Promise<unknown>) {
  const query = useQuery({ scene: '', qr_code_id: 0 })
  let scene = query.scene
  let codeId = scene ? 0 : query.qr_code_id
  const isLoggedIn = requireLoginOnce()

  async function readScene() {
    const reply = await qrCodeQueueApi.getSceneInfo.reply({ scene }, { showLoading: true })
    scene = ''
    const { qr_code_id, pid } = await accepted(reply)
    keepInviter(pid)
    codeId = qr_code_id || 0
  }

  const { submit } = useSubmit(async () => {
    if (scene) await readScene()
    if (codeId && isLoggedIn()) await use(codeId)
  })
  onPageShow(submit)

  const forget = () => {
    codeId = 0
  }
  return { forget }
}
