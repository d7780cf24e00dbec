import { expect, it, vi } from 'vitest'
import { h, ref } from 'vue'
import { onPage } from '@tests/onPage'
import AddonTabBar from './AddonTabBar.vue'
import comButton from './comButton.vue'
import { isTap, keepInside } from './floating'
import krPluginsList from './krPluginsList.vue'
import NumberBox from './NumberBox.vue'
import { tabBar } from './tabBar'

it('tells of a typed count once, within its limits, and shows what the page made of it', async () => {
  const count = ref(2)
  const asked = vi.fn()
  const onOverlimit = vi.fn()
  const app = await onPage(() =>
    h(NumberBox, {
      modelValue: count.value,
      max: 20,
      typing: true,
      'onUpdate:modelValue': asked,
      onOverlimit,
    }),
  )
  const field = app.screen[0]?.querySelector('input')
  field?.focus()
  for (const typed of ['1', '15', '150']) {
    if (field) field.value = typed
    field?.dispatchEvent(new Event('input'))
    await app.settle()
  }
  field?.blur()
  await app.settle()
  expect(asked.mock.calls).toEqual([[20]])
  expect(onOverlimit.mock.calls).toEqual([['plus']])
  expect(field?.value).toBe('2')
  count.value = 20
  await app.settle()
  expect(field?.value).toBe('20')

  field?.focus()
  if (field) field.value = ''
  field?.dispatchEvent(new Event('input'))
  await app.settle()
  field?.blur()
  await app.settle()
  expect(asked).toHaveBeenCalledTimes(1)
  expect(field?.value).toBe('20')
})

it('keeps a count that is typed while the page still hears of the one before', async () => {
  const count = ref(2)
  const app = await onPage(() =>
    h(NumberBox, {
      modelValue: count.value,
      typing: true,
      'onUpdate:modelValue': (asked) => (count.value = asked),
    }),
  )
  const field = app.screen[0]?.querySelector('input')
  field?.focus()
  if (field) field.value = '12'
  field?.dispatchEvent(new Event('input'))
  count.value = 3
  await app.settle()
  field?.blur()
  await app.settle()
  expect([count.value, field?.value]).toEqual([12, '12'])
})

it('has no 0 stand beside the count that is typed', async () => {
  const asked = vi.fn()
  const app = await onPage(() =>
    h(NumberBox, { modelValue: 0, min: 0, typing: true, 'onUpdate:modelValue': asked }),
  )
  const field = app.screen[0]?.querySelector('input')
  field?.focus()
  await app.settle()
  expect(field?.value).toBe('')
  field?.blur()
  await app.settle()
  expect([field?.value, asked.mock.calls]).toEqual(['0', []])
})

it.each([
  [{ x: 100, y: 100 }, { x: 103, y: 103 }, true],
  [{ x: 100, y: 100 }, { x: 103, y: 104 }, false],
])('a finger from %j to %j taps: %s', (from, to, tapped) => {
  expect(isTap(from, to)).toBe(tapped)
})

it.each([
  [
    { x: -50, y: 300 },
    { x: 8, y: 300 },
  ],
  [
    { x: 900, y: 900 },
    { x: 317, y: 742 },
  ],
])('a button drawn to %j stays on the screen at %j', (to, place) => {
  expect(keepInside(to, { width: 50, height: 50 }, { width: 375, height: 800 })).toEqual(place)
})

it('changes between the pages of an add-on, unless one may not be opened', async () => {
  const unread = ref(0)
  const mayOpen = vi.fn().mockResolvedValue(true).mockResolvedValueOnce(true).mockResolvedValueOnce(false)
  const withTabBar = tabBar(
    () => [
      { text: '首页', route: '/piece', icon: 'wap-home-o' },
      { text: '速配', route: '/match?isTab=1', icon: 'like-o', count: unread.value },
    ],
    { mayOpen },
  )
  const page = withTabBar({ render: () => h('p') })
  const app = await onPage(() => h(page), { pages: { '/match': async () => ({ default: page }) } })
  const current = () => app.screen[0]?.querySelector('.tab-row [aria-current]')?.textContent
  await app.tap('首页')
  await app.tap('速配')
  expect([app.route, current(), mayOpen.mock.calls.length]).toEqual(['/piece', '首页', 2])
  await app.tap('速配')
  expect([app.route, current()]).toEqual(['/match', '速配'])
  unread.value = 3
  await app.settle()
  expect(current()).toBe('3速配')
})

it('replaces no page that was opened while it asked whether another may be', async () => {
  let allow: (may: boolean) => void = () => {}
  const mayOpen = () => new Promise<boolean>((resolve) => (allow = resolve))
  const entries = [{ text: '速配', route: '/match', icon: 'like-o' }]
  const app = await onPage(() => h(AddonTabBar, { entries, mayOpen }))
  await app.tap('速配')
  await app.open('/elsewhere')
  allow(true)
  await app.settle()
  expect(app.route).toBe('/elsewhere')
})

it('goes back to the first status with each tab, and hides the statuses where they don’t belong', async () => {
  const heard = vi.fn()
  const app = await onPage(() =>
    h(krPluginsList, {
      tabList: [{ name: '活动' }, { name: '奖励' }],
      statusList: [{ name: '已结算' }, { name: '待结算', count: 3 }],
      showStatus: [1],
      tableList: [],
      onGetCurrent: heard,
      onGetStatus: ({ index }: { index: number }) => heard(`status ${index}`),
    }),
  )
  const chosen = () => app.screen[0]?.querySelector('.status--chosen')?.textContent?.trim()
  expect([app.has('待结算'), app.has('暂无数据')]).toEqual([false, true])
  await app.tap('奖励')
  await app.tap('待结算')
  expect(chosen()).toBe('待结算')
  await app.tap('活动')
  await app.tap('奖励')
  expect(chosen()).toBe('已结算')
  expect(heard.mock.calls.flat()).toEqual([1, 'status 1', 0, 1])
})

it('takes no taps while it is locked', async () => {
  const click = vi.fn()
  const free = ref(true)
  const app = await onPage(() => h(comButton, { disable: free.value, onClick: click }, () => '提交'))
  await app.tap('提交')
  free.value = false
  await app.settle()
  await app.tap('提交')
  expect(click).toHaveBeenCalledTimes(1)
})
