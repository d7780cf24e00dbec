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

it.each(['disabled', 'readonly'])('types into no %s field', async (locked) => {
  const app = await onPage(() => h('input', { placeholder: 'name', [locked]: true }))
  await expect(app.type('name', 'tea')).rejects.toThrow('typed into')
})

it('says so when a page never rests', async () => {
  const steps = ref(0)
  const app = await onPage(() => `step ${steps.value}`)
  const walk = setInterval(() => (steps.value += 1), 10)
  await expect(app.settle()).rejects.toThrow('/piece never rests')
  clearInterval(walk)
})
