import { expect, it } from 'vitest'
import { h, ref } from 'vue'
import { onPage } from '@tests/onPage'
import { scaleFor } from './figures'
import PartsChart from './PartsChart.vue'
import SeriesChart from './SeriesChart.vue'

it.each([
  [[2310, 2920], true, [0, 600, 1200, 1800, 2400, 3000]],
  [[62.9, 65.4], false, [62.4, 63, 63.6, 64.2, 64.8, 65.4]],
  [[-0.3, 1.2], false, [-0.3, 0, 0.3, 0.6, 0.9, 1.2]],
  [[-40, 160], true, [-40, 0, 40, 80, 120, 160]],
  [[0, 0], true, [0, 0.2, 0.4, 0.6, 0.8, 1]],
  [[100], false, [90, 95, 100, 105, 110, 115]],
])('measures %j, with zero: %s, by %j', (values, fromZero, scale) => {
  expect(scaleFor(values, fromZero)).toEqual(scale)
})

it('tells the values of the tapped day until other days come', async () => {
  const days = ref(['周一', '周二', '周三', undefined])
  const app = await onPage(() =>
    h(SeriesChart, {
      kind: 'columns',
      categories: [...days.value],
      series: [
        { name: '浅睡', data: ['5.20', 4.8, 5] },
        { name: '深睡', data: [2.1, null, 1.6] },
      ],
    }),
  )
  const legend = () => app.screen[0]?.querySelector('.legend')?.textContent?.replace(/\s+/g, '')
  expect(legend()).toBe('浅睡深睡')
  await app.tap('周一 浅睡 5.20 深睡 2.1')
  expect(legend()).toBe('浅睡5.20深睡2.1')
  await app.tap('周二 浅睡 4.8 深睡 --')
  expect(legend()).toBe('浅睡4.8深睡--')
  days.value = ['周四', '周五']
  await app.settle()
  expect(legend()).toBe('浅睡深睡')
  days.value = []
  await app.settle()
  expect(app.has('暂无数据')).toBe(true)
})

it('marks the last column by its colour until another is tapped', async () => {
  const series = [{ name: '肺活量', data: [2310, 'broken', 2450], color: 'red', restColor: 'pink' }]
  const app = await onPage(() =>
    h(SeriesChart, { kind: 'columns', categories: ['1日', '2日', '3日'], series, inView: 4 }),
  )
  const colors = () =>
    [...(app.screen[0]?.querySelectorAll('svg path') ?? [])].map((path) => path.getAttribute('fill'))
  expect(colors()).toEqual(['pink', 'red'])
  await app.tap('1日 肺活量 2310')
  expect(colors()).toEqual(['red', 'pink'])
})

it.each([
  [['30.00', '10.00', undefined], '75%25%0%'],
  [['0.00', 0, '-5'], '0%0%0%'],
])('shares out %j as %s', async (values, shares) => {
  const parts = values.map((value, index) => ({ name: `来源${index}`, value }))
  const app = await onPage(() => h(PartsChart, { kind: 'ring', parts }))
  const told = [...(app.screen[0]?.querySelectorAll('small') ?? [])].map((share) => share.textContent)
  expect(told.join('')).toBe(shares)
})
