import { expect, it, vi } from 'vitest'
import { h, ref } from 'vue'
import { onPage } from '@tests/onPage'
import { takeLoggedErrors } from '@tests/setup'
import { checkRow } from './checkList'
import InfoPopup from './InfoPopup.vue'
import krListFilter from './krListFilter.vue'
import krSearchPopup from './krSearchPopup.vue'

it('tells of each change of the keyword, and of its end', async () => {
  const heard = vi.fn()
  const listen = (name: string) => (value?: unknown) => heard(name, value)
  const app = await onPage(() =>
    h(krListFilter, {
      clearable: true,
      onInput: listen('input'),
      onClear: listen('clear'),
      onSearch: listen('search'),
    }),
  )
  await app.type('请输入关键词', '咖啡')
  await app.tap('搜索')
  await app.tap('清除')
  expect(heard.mock.calls).toEqual([
    ['input', '咖啡'],
    ['search', '咖啡'],
    ['input', ''],
    ['clear', undefined],
  ])
})

it('searches by dates up to the last day, and clears them without searching', async () => {
  const search = vi.fn()
  const clear = vi.fn()
  const filter = () =>
    h(krListFilter<'date'>, { mode: 'date', maxDate: '2026-12-31', onSearch: search, onClear: clear })
  const app = await onPage(filter)
  await app.tap('开始时间')
  await app.tap('1')
  await app.tap('31')
  await app.tap('确定')
  expect(search.mock.lastCall?.[0]).toMatchObject({ startDate: '2026-12-01', endDate: '2026-12-31' })
  await app.tap('清空')
  expect([search.mock.calls.length, clear.mock.calls.length]).toEqual([1, 1])
  expect(app.has('开始时间')).toBe(true)
})

it('warns of a last day that is written otherwise and takes today', async () => {
  const app = await onPage(() => h(krListFilter<'date'>, { mode: 'date', maxDate: '2026-9-1' }))
  await app.tap('开始时间')
  expect(takeLoggedErrors().join()).toContain('YYYY-MM-DD')
  expect(app.text).toContain('2027年1月')
})

it.each([
  ['one of one', false, [2], 1, [1]],
  ['one of several', true, [1], 2, [1, 2]],
  ['one that was ticked', true, [1, 2], 2, [1]],
  ['a row while all were ticked', true, [999], 1, [1]],
  ['the row for all', true, [1, 2], 999, [999]],
  ['the last open row', true, [1, 2], 3, [999]],
])('ticking %s', (_, several, ticked, tapped, result) => {
  const rows = [999, 1, 2, 3].map((value) => ({ value, checked: ticked.includes(value) }))
  const after = checkRow(
    rows,
    rows.findIndex(({ value }) => value === tapped),
    several,
  )
  expect(after.filter(({ checked }) => checked).map(({ value }) => value)).toEqual(result)
})

it('a second tap on the first row, where that stands for all, leaves nothing ticked', () => {
  const rows = ['', '1', '2'].map((value) => ({ value, checked: false }))
  const ticked = (...taps: number[]) =>
    taps
      .reduce((after, index) => checkRow(after, index, true, true), rows)
      .filter(({ checked }) => checked)
      .map(({ value }) => value)
  expect([ticked(0), ticked(0, 0), ticked(0, 1), ticked(1, 2)]).toEqual([[''], [], ['1'], ['']])
})

it('a list to tick opens with what was confirmed last, not with what was cancelled', async () => {
  const isOpen = ref(false)
  const heard = vi.fn()
  const list: { label: string; value: number | string; checked?: boolean }[] = [
    { label: '阅读', value: 1 },
    { label: '徒步', value: 2 },
  ]
  const app = await onPage(() => [
    h('button', { onClick: () => (isOpen.value = true) }, '选择兴趣'),
    h(InfoPopup, {
      list,
      isMult: true,
      showPopup: isOpen.value,
      onCheckListValue: (rows: typeof list) => heard(rows.map(({ label }) => label)),
      onClosePopup: () => (isOpen.value = false),
    }),
  ])
  for (const words of ['选择兴趣', '阅读', '确认', '选择兴趣', '徒步', '取消', '选择兴趣', '确认'])
    await app.tap(words)
  expect(heard.mock.calls).toEqual([[['阅读']], [['阅读']]])
})

it('searches by a chosen type from some characters on, and going back closes only the popup', async () => {
  const isOpen = ref(true)
  const search = vi.fn()
  const app = await onPage(() =>
    h(krSearchPopup, {
      modelValue: isOpen.value,
      'onUpdate:modelValue': (open) => (isOpen.value = open),
      searchTypes: [
        { label: '手机号', value: 'mobile' },
        { label: '会员ID', value: 'user_id' },
      ],
      minSearchLength: 6,
      onSearch: search,
    }),
  )
  await app.tap('手机号')
  await app.tap('会员ID')
  await app.type('搜索关键词', '13800')
  await app.tap('搜索')
  await app.type('搜索关键词', '138000')
  expect(app.has('没有找到相关内容')).toBe(false)
  await app.tap('搜索')
  expect(search.mock.calls).toEqual([[{ type: 'user_id', keyword: '138000' }]])
  expect(app.has('没有找到相关内容')).toBe(true)
  await app.browserBack()
  expect([isOpen.value, app.route]).toEqual([false, '/piece'])
})
