import { navBack, openPage, pageStack, redirectTo, relaunch } from '@/platform/pages'
import type { StoredEntry } from '@/platform/storage'
import { defineEndpoints, get, type ApiReply, type CallOptions, type Sender } from '@/utils/server/contract'
import { given, Refusal, reportFailure, TooLate } from '@/utils/server/failure'
import { request, type RequestOptions } from '@/utils/server/request'
import { createLogins } from './logins'
import { reloadWhen } from './otherTabs'
import { closeFormerPages } from './session'

interface BackOfficeOptions<Staff> {
  /** Where the staff's token is kept, and the header that carries it. */
  token: StoredEntry<string>
  header: string
  /** Where the record of who is signed in is kept, and the path that gives it. */
  staff: StoredEntry<Staff | null>
  staffPath: string
  /** What tells the staff apart. */
  whoIs: (staff: Staff) => number | string
  loginRoute: string
  homeRoute: string
  /**
   * What the staff have chosen to work for. It is theirs alone; each call names it by the header, or the server keeps it
   * in mind.
   */
  workplace?: { header?: string; entry: StoredEntry<string> }
}

/** The server wants a login of the staff first. */
export const loginNeeded = 406

/**
 * A back office inside the app: its staff sign in apart from the shopper, and neither sign-out touches the other.
 * A call without a valid session opens the staff's login; the page that made it waits below.
 */
export function createBackOffice<Staff>(options: BackOfficeOptions<Staff>) {
  const { token, header, staff, staffPath, whoIs, loginRoute, homeRoute, workplace } = options
  /** The page that made the call. */
  let waiting: ReturnType<typeof pageStack>['top']
  /** In whose name the last call went out: what ends their session may clear the phone of them. */
  let former: Staff | null = null
  /** How often a page has come back from the login. */
  let returns = 0

  const forStore = (store = ''): Record<string, string> =>
    workplace?.header ? { [workplace.header]: store } : {}

  /** In whose name, and for which store, the phone's calls go out now; nothing while nobody is signed in. */
  const session = () => token.get() && `${token.get()} ${workplace?.entry.get()}`
  /** The same for the pages that this tab shows. */
  let shown = ''
  const keepTab = () => (shown &&= session())
  // Who has signed out elsewhere is asked to log in by their next call.
  reloadWhen(() => shown !== '' && session() !== '' && session() !== shown)

  function askForLogin() {
    const { top } = pageStack()
    if (!top || top.address.route === loginRoute) return
    waiting = top
    const comeBack = () => {
      top.hooks.show.delete(comeBack)
      returns += 1
    }
    top.hooks.show.add(comeBack)
    openPage(loginRoute)
  }

  async function officeRequest<Data = unknown>(
    call: RequestOptions,
    method = call.method,
  ): Promise<ApiReply<Data>> {
    const [sent, returnsBefore] = [token.get(), returns]
    shown ||= session()
    former = staff.get() ?? former
    const reply = await request<Data>({
      ...call,
      method,
      header: {
        [header]: sent,
        ...forStore(workplace?.entry.get()),
        ...call.header,
      },
    })
    // A late refusal of an earlier session says nothing about the present one.
    const isCurrent = sent === token.get()
    // Nor does a call that a page repeats by itself lead whoever has left the login there again.
    if (reply.code === loginNeeded && isCurrent && returnsBefore === returns) askForLogin()
    return reply
  }

  const send: Sender = ({ url, method, data, options: own }) => officeRequest({ ...own, url, method, data })
  const own = defineEndpoints(
    '',
    { staff: get<{}, Staff>(staffPath, { asSent: ['balance', 'unsettled_amount'] }) },
    send,
  )

  async function loadStaff(options: CallOptions = {}) {
    const asked = token.get()
    const record = await own.staff({}, options).finally(() => {
      // Who has signed out meanwhile leaves nothing behind.
      if (asked !== token.get()) throw new TooLate()
    })
    staff.set(record)
    return record
  }

  function forgetStaff() {
    staff.remove()
    workplace?.entry.remove()
    former = null
  }

  /**
   * Whoever logs in again goes on in the store that they have chosen; somebody else begins in their own. Answers whether
   * it may be somebody else.
   */
  async function loadNewStaff() {
    const last = staff.get() ?? former
    try {
      const record = await given(loadStaff({ header: forStore() }))
      if (!last || !record) return false
      // A record that doesn't say who it is could be anybody's.
      if (!whoIs(record) || whoIs(record) !== whoIs(last)) {
        workplace?.entry.remove()
        return true
      }
      if (workplace?.entry.get()) await loadStaff()
      return false
    } catch (failure) {
      if (failure instanceof TooLate) throw failure
      if (failure instanceof Refusal && failure.reply.code === loginNeeded) throw failure
      // The login stands without the record, but nobody knows whose it is.
      forgetStaff()
      return true
    }
  }

  return {
    /** As `request`, in the staff's name. */
    request: officeRequest,
    /** The office's typed calls below a path, such as `dravik/v2/order`. */
    api: <Group extends object>(prefix: string, group: Group) => defineEndpoints(prefix, group, send),
    /** How the phone's storage and the calls name the session: the demo mall answers by it. */
    session: { header, workplace: workplace?.header, token, staff, load: own.staff },
    isSignedIn: () => token.get() !== '',
    logIn: createLogins(),
    setToken(value: string) {
      token.set(value)
      keepTab()
    },
    /** Who is signed in, as last loaded. */
    staff: () => staff.get(),
    /** Loads and keeps the record of who is signed in. */
    load: loadStaff,
    /** Loads and keeps the record of who signed in, then hands it on; a failure is shown. */
    async setInfo(callback?: (record: Staff) => void) {
      const record = await loadStaff().catch(reportFailure)
      if (record) callback?.(record)
    },
    /** Begins the session with the login's token and leaves the login: for the page that waits, else for the office's home. */
    async enter(value: string) {
      token.set(value)
      keepTab()
      const isSomebodyElse = await loadNewStaff().catch((failure: unknown) => {
        // Else the pages of the last one would go on in the name of the new one.
        if (token.get() === value) token.remove()
        throw failure
      })
      keepTab()
      const awaited = waiting
      waiting = undefined
      // The login of some offices brings a member's session, too.
      if (closeFormerPages(homeRoute)) return
      // What the last one had open is nobody else's business.
      if (isSomebodyElse) return relaunch(homeRoute)
      const { open, top } = pageStack()
      if (top?.address.route !== loginRoute) return
      const isAwaited = awaited !== undefined && open.at(-2) === awaited
      if (isAwaited) navBack()
      else redirectTo(homeRoute)
    },
    /** Has all further calls answer for the store that the staff have chosen. */
    workFor(store: number | string) {
      workplace?.entry.set(String(store))
      keepTab()
    },
    signOut() {
      token.remove()
      forgetStaff()
      keepTab()
    },
  }
}

export type BackOffice<Staff> = ReturnType<typeof createBackOffice<Staff>>
