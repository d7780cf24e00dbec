import { onPageShow, usePage, useQuery } from '@/platform/pages'
import type { ApiReply } from '@/utils/server/contract'
import { accepted, isLoginMissing, logInFirst } from '@/utils/server/failure'
import { useSubmit } from '@/utils/server/useSubmit'
import { keepInviter } from '@/utils/session/inviter'
import { getToken, requireLoginOnce } from '@/utils/session/session'
import { qrCodeQueueApi } from './api'

/**
 * The code that has opened a page: `use` gets it each time the page shows, once its person is logged in, and until it
 * is spent or forgotten.
 */
export function useScannedCode(use: (codeId: number) => Promise<unknown>) {
  const page = usePage()
  const query = useQuery({ scene: '', qr_code_id: 0 })
  let scene = query.scene
  let codeId = scene ? 0 : query.qr_code_id
  const isLoggedIn = requireLoginOnce()
  /** The server has told this session to log in anew: until then the code waits. */
  let endedSession: string | undefined

  /** Also for whoever loads the page again. */
  function forget() {
    codeId = 0
    page.reloadAs(page.route)
  }

  /** The data of the reply to what the code is for. A call counts once, also when its reply gets lost. */
  async function spend<Data>(call: Promise<ApiReply<Data>>) {
    const spent = codeId
    forget()
    const reply = await call
    if (reply.code === logInFirst) {
      codeId = spent
      page.reloadAs()
    }
    return accepted(reply)
  }

  async function readScene() {
    const reply = await qrCodeQueueApi.getSceneInfo.reply({ scene }, { showLoading: true })
    if (reply.code !== logInFirst) scene = ''
    const { qr_code_id, pid } = await accepted(reply)
    keepInviter(pid)
    codeId = qr_code_id || 0
  }

  const { submit } = useSubmit(async () => {
    if (getToken() === endedSession) return
    try {
      if (scene) await readScene()
      if (codeId && !page.isLeaving() && isLoggedIn()) await use(codeId)
    } catch (failure) {
      if (isLoginMissing(failure)) endedSession = getToken()
      throw failure
    }
  })
  onPageShow(submit)

  return { forget, spend }
}
