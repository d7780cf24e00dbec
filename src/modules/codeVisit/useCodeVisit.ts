import { onPageShow, onPullDown, onReconnect, usePage } from '@/platform/pages'
import { isLoginMissing, NotSentAgain, Refusal } from '@/utils/server/failure'
import { useSubmit } from '@/utils/session/useSubmit'
import { getToken, requireLoginOnce } from '@/utils/session/session'

/**
 * The code that has opened a page: `use` gets it each time the page shows, once its person is logged in, and until it
 * is spent or forgotten; after a lost reply also when the page is pulled down or the phone is connected again. It stands
 * in the page's query, or the server is asked for it; 0 is none.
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

  /** What the code is for: it is spent once the server has answered, or whoever is asked wants no other try. */
  async function spend<Done>(call: Promise<Done>) {
    try {
      const done = await call
      forget()
      return done
    } catch (failure) {
      const isAnswered = failure instanceof Refusal && !isLoginMissing(failure)
      if (isAnswered || failure instanceof NotSentAgain) forget()
      throw failure
    }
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
  onReconnect(submit)
  onPullDown(() => void submit())

  return { forget, spend }
}
