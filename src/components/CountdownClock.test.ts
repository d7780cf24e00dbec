import { expect, it } from 'vitest'
import { h, ref } from 'vue'
import { onPage } from '@tests/onPage'
import CountdownClock from './CountdownClock.vue'

it.each([
  ['says the same', false],
  ['names an end that has just passed', true],
])('tells its end again, ever less often, while the mall %s', async (_, isNew) => {
  const start = Date.now()
  const until = ref(start + 10_000)
  const told: number[] = []
  const onEnd = () => {
    told.push(Math.round((Date.now() - start) / 1000))
    if (isNew) until.value = Date.now() - 100
  }
  const app = await onPage(() => h(CountdownClock, { until: until.value, onEnd }))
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
