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

it('says nothing of what ended long ago', async () => {
  let ends = 0
  const app = await onPage(() => h(CountdownClock, { until: 1, onEnd: () => void (ends += 1) }))
  await app.wait(3_600_000)
  expect(ends).toBe(0)
})
