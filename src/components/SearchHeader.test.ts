import { expect, it, vi } from 'vitest'
import { h, ref } from 'vue'
import { openApp } from '@tests/kit'
import { onPage } from '@tests/onPage'
import SearchHeader from './SearchHeader.vue'

it('searches for the words or the mobile that is meant, and for nothing once the field is emptied', async () => {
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
  for (const typed of ['+86 138 0000 0001', '1380000 000123', ' 咖啡 ']) {
    await app.type('搜索商品', typed)
    await app.tap('搜索')
  }
  document.querySelector('input')?.focus()
  await app.settle()
  document.querySelector('.van-field__clear')?.dispatchEvent(new Event('touchstart'))
  await app.settle()
  expect(search.mock.calls).toEqual([['13800000001'], ['1380000 000123'], ['咖啡'], ['']])
})

it.each([
  ['/plugins/pages/order/list', '搜索订单'],
  ['/plugins/pages/goods/list', '搜索商品'],
  ['/customAddons3/SuperFission/index', '请输入商品名称'],
])('%s is loaded anew by each search, also for the same words', async (route, field) => {
  const app = await openApp(route, { as: 'shopper' })
  const asked = () => app.mall.calls.length
  for (const words of ['', '茶', '茶']) {
    await app.type(field, words)
    const before = asked()
    await app.tap('搜索')
    expect(asked() - before).toBe(1)
  }
})
