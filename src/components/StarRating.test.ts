import { expect, it } from 'vitest'
import { h, ref } from 'vue'
import { onPage } from '@tests/onPage'
import StarRating from './StarRating.vue'

it('tells phones that read aloud how many stars there are, and which one is chosen', async () => {
  const score = ref(0)
  const app = await onPage(() => [
    h(StarRating, { modelValue: 4.5, readonly: true }),
    h(StarRating, { modelValue: score.value, 'onUpdate:modelValue': (given) => (score.value = given ?? 0) }),
  ])
  expect(app.find('4.5星').getAttribute('role')).toBe('img')
  await app.tap('3星')
  expect(score.value).toBe(3)
  const ticked = app.find('评分').querySelectorAll('[aria-checked=true]')
  expect([...ticked].map((star) => star.getAttribute('aria-label'))).toEqual(['3星'])
})
