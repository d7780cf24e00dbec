import { onScopeDispose } from 'vue'

/** The app-wide events by which pages that don't know each other meet; a page's own answer to its opener is `page.answer`. */
export interface AppEvents {
  /** Somebody has logged in or completed their record, which is there. */
  loginSuccess: void
  /** The person signed out: the chat service must be left. */
  IM_LOGOUT: void
  /** The server no longer accepts the session. */
  sessionRefused: void
  /** The person has another picture now, at this address. */
  avatarChanged: string
  /** An order's address was changed. */
  changeAddress: void
  /** An order isn't what it was: lists of orders are out of date. */
  refreshOrderList: void
  /** An order has been loaded: a list that shows it otherwise is out of date. */
  orderLoaded: { id: number; order_status?: number }
  /** The person comes back from the accounts that they have signed: another may be the default now. */
  returnData: void
  /** The person has blocked somebody, or does no longer: lists of people are out of date. */
  blocksChanged: void
  /** The member has sent somebody to the clinic as their patient, with this ID number. */
  patientSent: string
  /** The phone has a new position; what it doesn't know is empty. */
  storeSteward: { longitude: number | ''; latitude: number | '' }
  /** Somebody wants to see the shops of another city. */
  citySelected: string
  /** A breathing trainer was linked (true), or its link has ended. */
  'ble-status-change': boolean
}

type Listener<Payload> = (payload: Payload) => void

const listeners = new Map<keyof AppEvents, Set<Listener<never>>>()

/** Returns the function that stops listening. */
export function onAppEvent<Name extends keyof AppEvents>(name: Name, listener: Listener<AppEvents[Name]>) {
  const ofName = listeners.get(name) ?? new Set()
  listeners.set(name, ofName.add(listener))
  return () => {
    ofName.delete(listener)
  }
}

/** Listens as long as the page or component lives: `useAppEvent('loginSuccess', goods.restart)` loads again for who has logged in. */
export function useAppEvent<Name extends keyof AppEvents>(name: Name, listener: Listener<AppEvents[Name]>) {
  onScopeDispose(onAppEvent(name, listener))
}

export function emitAppEvent<Name extends keyof AppEvents>(
  name: Name,
  ...[payload]: AppEvents[Name] extends void ? [] : [payload: AppEvents[Name]]
) {
  for (const listener of [...(listeners.get(name) ?? [])]) (listener as Listener<unknown>)(payload)
}
