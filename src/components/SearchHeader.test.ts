import { expect, it, vi } from 'vitest'
import { h, ref } from 'vue'
import { onPage } from '@tests/onPage'
import SearchHeader from './SearchHeader.vue'

it('searches for nothing once the field is emptied', async () => {
  const keyword = ref('')
  const search = vi.fn()
  const app = await onPage(() =>
    h(SearchHeader, {
      modelValue: keyword.value,
      'onUpdate:modelValue': (words) => (keyword.value = words),
      placeholder: '搜索商品',
      onSearch: search,
    }),
  )
  await app.type('搜索商品', ' 咖啡 ')
  await app.tap('搜索')
  document.querySelector('input')?.focus()
  await app.settle()
  document.querySelector('.van-field__clear')?.dispatchEvent(new Event('touchstart'))
  await app.settle()
  expect(search.mock.calls).toEqual([['咖啡'], ['']])
})
