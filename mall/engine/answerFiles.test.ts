import { expect, it, vi } from 'vitest'
import type { AnyEndpoint } from '@/utils/server/contract'

it('finds the answers to each call by the name of their file, without loading all others', async () => {
  const { isFoundIn } = await import('.')
  const places = new Map<string, string[]>()
  vi.resetModules()
  vi.doMock('.', async (load) => ({
    ...(await load<object>()),
    answer({ url }: AnyEndpoint) {
      const file = new Error().stack?.match(/\/mall\/answers\/[\w/.-]+\.ts/g)?.at(-1) ?? ''
      places.set(url, [...(places.get(url) ?? []), file])
    },
  }))
  await Promise.all(Object.values(import.meta.glob('/mall/answers/**/*.ts')).map((load) => load()))
  const lost = [...places].filter(([url, files]) => !files.some((file) => isFoundIn(file, url)))
  expect(
    lost.map(([url, [file]]) => `${file} answers ${url}`).sort(),
    'put the name that their path has behind the file’s own: Agent.proxy.ts answers proxy/…',
  ).toEqual([])
}, 60_000)
