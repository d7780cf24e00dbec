/**
 * The phone's key-value storage. Values are texts, as other builds of the app on the same phone read them;
 * records are kept as JSON text.
 */
export interface StoredEntry<Value> {
  readonly key: string
  get(): Value
  set(value: Value): void
  remove(): void
}

interface EntryOptions {
  /** Belongs to the person who is logged in: goes when they sign out. */
  personal?: boolean
  /** It goes so long after it was written, a day at most, also if nobody asks for it again. */
  lastsMs?: number
}

// Add-ons load on demand, so a sign-out can't ask them for their keys: what was written is listed here.
const personalIndexKey = 'personalKeys'
/** The keys of this run, which an earlier build may have written without a list. */
const knownKeys = new Set<string>()

function readJson(text: string | null | undefined): unknown {
  if (!text) return undefined
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}

/** What the phone doesn't take, because its storage is full or forbidden, lasts until the app ends. */
const untaken = new Map<string, string>()

function read(key: string) {
  try {
    return untaken.get(key) ?? localStorage.getItem(key)
  } catch {
    return null
  }
}

function remove(key: string) {
  untaken.delete(key)
  try {
    localStorage.removeItem(key)
  } catch {
    // Where nothing can be stored, nothing is left behind.
  }
}

function keep(key: string, text: string) {
  try {
    localStorage.setItem(key, text)
    untaken.delete(key)
  } catch {
    // Else the next start would find the value of before.
    remove(key)
    untaken.set(key, text)
  }
}

function personalKeys(): string[] {
  const keys = readJson(read(personalIndexKey))
  return Array.isArray(keys) ? keys.map(String) : []
}

/** For what belongs to the person only at times, such as a place: it goes when they sign out. */
export function makePersonal(...added: string[]) {
  const keys = personalKeys()
  if (!added.every((key) => keys.includes(key)))
    keep(personalIndexKey, JSON.stringify([...new Set([...keys, ...added])]))
}

function write(key: string, text: string, { personal = false, lastsMs }: EntryOptions) {
  keep(key, text)
  if (personal) makePersonal(key)
  if (!lastsMs) return
  endsEntry.set({ ...endsEntry.get(), [key]: Date.now() + lastsMs })
  dropOutdated()
}

export function storedText(key: string, options: EntryOptions = {}): StoredEntry<string> {
  if (options.personal) knownKeys.add(key)
  return {
    key,
    get: () => read(key) ?? '',
    set: (value) => write(key, value, options),
    remove: () => remove(key),
  }
}

/** `fallback` is what an absent or unreadable entry gives; a stored value of another kind (list, record) counts as unreadable. */
export function storedRecord<Value>(
  key: string,
  fallback: () => Value,
  options: EntryOptions = {},
): StoredEntry<Value> {
  if (options.personal) knownKeys.add(key)
  return {
    key,
    get() {
      const value = readJson(read(key))
      const expected = fallback()
      if (value === undefined || value === null) return expected
      const sameKind =
        expected === null ||
        (typeof value === typeof expected && Array.isArray(value) === Array.isArray(expected))
      return sameKind ? (value as Value) : expected
    },
    set: (value) => write(key, JSON.stringify(value), options),
    remove: () => remove(key),
  }
}

const endsEntry = storedRecord('storedUntil', (): Record<string, number> => ({}))
const dayMs = 24 * 60 * 60 * 1000
let dropping: ReturnType<typeof setTimeout> | undefined

/** Removes what was to last only so long, at the app's start and while it runs. */
export function dropOutdated() {
  clearTimeout(dropping)
  const lasting = Object.entries(endsEntry.get()).filter(([key, end]) => {
    const leftMs = end - Date.now()
    // What would last longer was written while the phone's clock was ahead.
    const lasts = leftMs > 0 && leftMs <= dayMs
    if (!lasts) remove(key)
    return lasts
  })
  if (!lasting.length) return endsEntry.remove()
  endsEntry.set(Object.fromEntries(lasting))
  dropping = setTimeout(dropOutdated, Math.min(...lasting.map(([, end]) => end)) - Date.now())
}

/** Removes everything that was stored for the person who was logged in. */
export function clearPersonalStorage() {
  for (const key of [...personalKeys(), ...knownKeys]) remove(key)
  remove(personalIndexKey)
}
