import { onPageShow, usePage } from '@/platform/pages'
import type { ApiReply } from '@/utils/server/contract'
import { isLoginMissing, logInFirst, Refusal } from '@/utils/server/failure'
import { useSubmit } from '@/utils/session/useSubmit'
import { getToken, requireLoginOnce } from '@/utils/session/session'

/**
 * The code that has opened a page: `use` gets it each time the page shows, once its person is logged in, and until it
 * is spent or forgotten. It stands in the page's query, or the server is asked for it; 0 is none.
 */
export function useCodeVisit(
  code: number | (() => Promise<number>),
  use: (codeId: number) => Promise<unknown>,
) {
  const page = usePage()
  let read = typeof code === 'function' ? code : undefined
  let codeId = typeof code === 'number' ? code : 0
  const isLoggedIn = requireLoginOnce()
  /** The server has told this session to log in anew: until then the code waits. */
  let endedSession: string | undefined

  /** Also for whoever loads the page again. */
  function forget() {
    codeId = 0
    page.reloadAs(page.route)
  }

  /** The reply to what the code is for. A call counts once, also when its reply gets lost. */
  async function spend<Data>(call: Promise<ApiReply<Data>>) {
    const spent = codeId
    forget()
    const reply = await call
    if (reply.code !== logInFirst) return reply
    codeId = spent
    page.reloadAs()
    throw new Refusal(reply)
  }

  async function readCode() {
    try {
      codeId = (await read?.()) ?? codeId
      read = undefined
    } catch (failure) {
      // Asked again after a login, or once there is a connection.
      if (failure instanceof Refusal && !isLoginMissing(failure)) read = undefined
      throw failure
    }
  }

  const { submit } = useSubmit(async () => {
    if (getToken() === endedSession) return
    try {
      await readCode()
      if (codeId && !page.isLeaving() && isLoggedIn()) await use(codeId)
    } catch (failure) {
      if (isLoginMissing(failure)) endedSession = getToken()
      throw failure
    }
  })
  onPageShow(submit)

  return { forget, spend }
}
