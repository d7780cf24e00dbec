import { expect, it, vi } from 'vitest'
import { h, ref } from 'vue'
import { onPage } from './onPage'

it.each([
  ['taps a', false, 3],
  ['taps no disabled', true, 0],
])('%s button by the words inside', async (_, disabled, taps) => {
  const save = vi.fn()
  const app = await onPage(() => h('button', { disabled, onClick: save }, [h('span', 'save')]))
  await app.tap('save')
  await app.doubleTap('save')
  expect(save).toHaveBeenCalledTimes(taps)
})

it('says so when a page never rests', async () => {
  const steps = ref(0)
  const app = await onPage(() => `step ${steps.value}`)
  const walk = setInterval(() => (steps.value += 1), 10)
  await expect(app.settle()).rejects.toThrow('/piece never rests')
  clearInterval(walk)
})
