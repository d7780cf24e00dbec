import { afterAll, afterEach, beforeEach, expect, vi } from 'vitest'
import { keepAnswers } from '@mall/engine'
import { endTest } from './endings'
import { resetPhone } from './phone'

// jsdom lays nothing out: what pages observe never changes there.
class NoObserver {
  observe() {}
  unobserve() {}
  disconnect() {}
}
Object.assign(globalThis, { ResizeObserver: NoObserver, IntersectionObserver: NoObserver })
Object.assign(window, { scrollTo: () => {} })
Element.prototype.scrollTo ??= () => {}
Element.prototype.scrollIntoView ??= () => {}

// What a file reads of the clock as it is loaded is the mall's first morning, too.
const mallOpens = new Date('2027-01-01T10:00:00+08:00')
vi.setSystemTime(mallOpens)

const problems: string[] = []

/** What a test provokes on purpose; returns what was logged. */
export function takeLoggedErrors() {
  return problems.splice(0)
}

// What a file of tests answers for all of them, and what a test answers for itself.
afterAll(keepAnswers())
let restoreAnswers: () => unknown = () => {}

beforeEach(() => {
  vi.setSystemTime(mallOpens)
  restoreAnswers = keepAnswers()
  localStorage.clear()
  sessionStorage.clear()
  problems.length = 0
  const log = (...words: unknown[]) => void problems.push(words.map(String).join(' '))
  vi.spyOn(console, 'error').mockImplementation(log)
  vi.spyOn(console, 'warn').mockImplementation(log)
  vi.spyOn(console, 'info').mockImplementation(() => {})
  resetPhone()
})

// A page that works logs nothing.
afterEach(async () => {
  await endTest()
  vi.useRealTimers()
  // The next file of this worker asks the same demo mall.
  restoreAnswers()
  expect(takeLoggedErrors(), 'logged errors and warnings').toEqual([])
})
