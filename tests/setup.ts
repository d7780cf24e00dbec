import { afterEach, beforeEach, expect, vi } from 'vitest'

// jsdom lays nothing out: what pages observe never changes there.
class NoObserver {
  observe() {}
  unobserve() {}
  disconnect() {}
}
Object.assign(globalThis, { ResizeObserver: NoObserver, IntersectionObserver: NoObserver })
Object.assign(window, { scrollTo: () => {} })
// The phone stands in the demo mall's town.
const coords = { latitude: 30.2741, longitude: 120.1551, accuracy: 20 }
Object.assign(navigator, {
  geolocation: { getCurrentPosition: (found: (place: object) => void) => found({ coords, timestamp: Date.now() }) },
})
Element.prototype.scrollTo ??= () => {}
Element.prototype.scrollIntoView ??= () => {}

const problems: string[] = []

/** What a test provokes on purpose; returns what was logged. */
export function takeLoggedErrors() {
  return problems.splice(0)
}

beforeEach(() => {
  localStorage.clear()
  sessionStorage.clear()
  problems.length = 0
  const log = (...words: unknown[]) => void problems.push(words.map(String).join(' '))
  vi.spyOn(console, 'error').mockImplementation(log)
  vi.spyOn(console, 'warn').mockImplementation(log)
  vi.spyOn(console, 'info').mockImplementation(() => {})
})

// A page that works logs nothing.
afterEach(() => {
  expect(takeLoggedErrors(), 'logged errors and warnings').toEqual([])
})
