import { inject } from 'vue'
import { whenIdle } from '@/platform/idle'
import { pageKey } from '@/platform/pages'
import { useRootStore } from '@/store/root'
import { failureText } from '@/utils/server/failure'
import { usePagePopups, type PagePopups } from './pagePopups'

export interface EntryVisit {
  query: Record<string, string>
  popups: PagePopups
}

/**
 * What an add-on does when home or user centre open and show. It stands in the add-on's own folder, as
 * `entry.<AddonKey>.ts`, and is loaded only for malls that have the add-on installed.
 */
export interface EntryHooks {
  homeOpened?: (visit: EntryVisit) => unknown
  /** Somebody has logged in since the home page was opened: for what a guest couldn't have. */
  loggedIn?: (visit: EntryVisit) => unknown
  /** The person's place is known: on each showing of the home page, and when it changes. */
  homePlaced?: (visit: EntryVisit) => unknown
  userShown?: (visit: EntryVisit) => unknown
}

type Loader = () => Promise<{ default: EntryHooks }>

let addons: { key: string; load: Loader }[] = []

export function setEntryHooks(files: Record<string, Loader>) {
  addons = Object.entries(files).map(([file, load]) => ({
    key: /entry\.(\w+)\.ts$/.exec(file)?.[1] ?? '',
    load,
  }))
}

async function run(load: Loader, name: keyof EntryHooks, visit: EntryVisit) {
  try {
    // The page itself comes first.
    await whenIdle()
    await (await load()).default[name]?.(visit)
  } catch (error) {
    // Nobody has asked for it: a lost reply or a refusal is no news to the person.
    if (failureText(error) === undefined) console.error(error)
    else console.info(`${name} of an add-on failed`, error)
  }
}

/** Lets the mall's add-ons take part in this page: `takePart('userShown')`. */
export function useEntryHooks() {
  const visit = { query: inject(pageKey)?.address.query ?? {}, popups: usePagePopups() }
  const root = useRootStore()
  return (name: keyof EntryHooks) => {
    for (const { key, load } of addons) if (root.mallConfig.addons?.includes(key)) void run(load, name, visit)
  }
}
