import { Rate as VanRate } from 'vant'
import { expect, it } from 'vitest'
import { defineComponent, h } from 'vue'
import type { Place } from '@/platform/map'
import { openApp } from '@tests/kit'
import type { AnyField } from './fieldTypes'
import SubmitForm from './SubmitForm.vue'
import { firstProblem, useForm } from './useForm'

const options = [{ text: '门店', value: 1 }]

it.each<[AnyField, unknown, boolean]>([
  [{ name: 'it', kind: 'text' }, '  ', true],
  [{ name: 'it', kind: 'number' }, '0', false],
  [{ name: 'it', kind: 'pictures' }, [], true],
  [{ name: 'it', kind: 'radio', options }, 0, true],
  [{ name: 'it', kind: 'select', options }, 1, false],
  [{ name: 'it', kind: 'own' }, false, true],
  [{ name: 'it', kind: 'own' }, 3, false],
])('%j with %j is missing: %j', (field, value, isMissing) => {
  expect(firstProblem([{ ...field, required: '请填写' }], { it: value })).toBe(
    isMissing ? '请填写' : undefined,
  )
})

it('leaves what is locked as it came', async () => {
  const known = {
    name: '阿卜杜热西提·买买提明',
    mobile: '138****0001',
    card: '6222 **** 4567',
    id: '3301****0028',
  }
  const sent: object[] = []
  const page = defineComponent(() => {
    const form = useForm({
      values: { ...known },
      fields: [
        { name: 'name', kind: 'text', maxlength: 10, disabled: true },
        { name: 'mobile', kind: 'mobile', disabled: true },
        { name: 'card', kind: 'number', disabled: true },
        { name: 'id', kind: 'idCard', disabled: true },
      ],
      send: async (values) => void sent.push({ ...values }),
    })
    return () => h(SubmitForm, { form })
  })
  const app = await openApp('/account', { pages: { '/account': async () => ({ default: page }) } })
  await app.tap('提交')
  expect(sent).toEqual([known])
})

it('takes no minus where a number is asked for', async () => {
  const sent: object[] = []
  const page = defineComponent(() => {
    const form = useForm({
      values: { age: '' },
      fields: [{ name: 'age', kind: 'number', label: '年龄' }],
      send: async (values) => void sent.push({ ...values }),
    })
    return () => h(SubmitForm, { form })
  })
  const app = await openApp('/person', { pages: { '/person': async () => ({ default: page }) } })
  await app.type('年龄', '-1.5')
  await app.tap('提交')
  expect(sent).toEqual([{ age: '1.5' }])
})

it('takes a place from the map, and what a component of the page’s own edits', async () => {
  const sent: object[] = []
  const page = defineComponent(() => {
    const form = useForm({
      values: { place: null as Place | null, stars: 0 },
      fields: [
        { name: 'place', kind: 'place', label: '店铺位置', required: '请选择店铺位置' },
        { name: 'stars', kind: 'own', label: '评分', component: VanRate, required: '请评分' },
      ],
      send: async (values) => void sent.push({ ...values }),
    })
    return () => h(SubmitForm, { form })
  })
  const app = await openApp('/shop', { pages: { '/shop': async () => ({ default: page }) } })
  await app.tap('提交')
  expect(app.text).toContain('请选择店铺位置')
  await app.tap('店铺位置')
  await app.tap('武林广场')
  await app.wait(500)
  expect(app.text).toContain('浙江省杭州市')
  await app.tap('提交')
  expect(app.text).toContain('请评分')
  document.querySelectorAll<HTMLElement>('.van-rate__item')[3]?.click()
  await app.tap('提交')
  expect(sent).toEqual([{ place: expect.objectContaining({ name: '武林广场' }), stars: 4 }])
})
