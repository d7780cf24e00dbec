import { mallApi } from '@/utils/api'
import { waitForNetwork } from '@/utils/phone/device'
import { mayBeShortLink } from './shortLinks'

async function ask() {
  await waitForNetwork()
  return mallApi.index.diyIndex({ template: 'home_page' })
}

let early: ReturnType<typeof ask> | undefined

/** Asks while the app itself still starts, unless a short link may lead elsewhere at once. */
export async function prepare() {
  if (mayBeShortLink(location.href)) return
  early = ask()
  // Whoever loads the page hears of a failure.
  await early.catch(() => {})
}

export function loadHome() {
  const reply = early ?? ask()
  early = undefined
  return reply
}
