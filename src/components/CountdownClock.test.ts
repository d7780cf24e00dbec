import { expect, it } from 'vitest'
import { h } from 'vue'
import { onPage } from '@tests/onPage'
import CountdownClock from './CountdownClock.vue'

it('tells its end again, ever less often, until the mall has something else to say', async () => {
  const start = Date.now()
  const told: number[] = []
  const onEnd = () => void told.push(Math.round((Date.now() - start) / 1000))
  const app = await onPage(() => h(CountdownClock, { until: start + 10_000, onEnd }))
  await app.wait(60_000)
  expect(told).toEqual([10, 13, 16, 22, 34, 58])
})

it.each([
  ['ended long ago', 1],
  ['has no end', NaN],
])('says nothing of what %s', async (_, until) => {
  let ends = 0
  const app = await onPage(() => h(CountdownClock, { until, onEnd: () => void (ends += 1) }))
  await app.wait(60_000)
  expect(ends).toBe(0)
})
