import { expect, it } from 'vitest'
import { defineComponent, h, ref, watch } from 'vue'
import { openPage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { openApp } from '@tests/kit'
import { definePeopleList } from './definePeopleList'
import { definePersonForm } from './definePersonForm'
import { people } from './people'

interface Patient {
  patient_id: number
  name: string
  age: string | null
}

/** An add-on whose patients are added by name and birth year, and a page that asks for one. */
function clinic(kept: Patient[] = []) {
  const patients = people({
    name: '就诊人',
    list: async () => ({ list: [...kept] }),
    id: ({ patient_id }: Patient) => patient_id,
    line: ({ name, age }) => ({ title: name, lines: { 年龄: age } }),
    edit: (id) => openPage('/form', { id }),
    values() {
      const typed = ref({ name: '', born: '', age: '' })
      watch(
        () => typed.value.born,
        (born) => (typed.value.age = String(2027 - Number(born))),
      )
      return typed.value
    },
    fields: [
      { kind: 'text', name: 'name', label: '姓名', required: '姓名不能为空' },
      { kind: 'text', name: 'born', label: '出生年份' },
      { kind: 'text', name: 'age', label: '年龄' },
    ],
    load: async (id) => kept.find(({ patient_id }) => patient_id === id) ?? {},
    async save({ name, age }, id, page) {
      const known = kept.find(({ patient_id }) => patient_id === id)
      if (known) Object.assign(known, { name, age })
      else kept.push({ patient_id: kept.length + 1, name, age })
      toast('已保存')
      page.backLater()
    },
  })
  const home = defineComponent(() => {
    const current = ref<Patient>()
    const swap = async () => {
      current.value = (await patients.choose(current.value)) ?? current.value
    }
    return () => [
      h('p', `当前就诊人：${current.value?.name ?? '暂无'}`),
      h('button', { onClick: swap }, '切换'),
    ]
  })
  return openApp('/home', {
    as: 'shopper',
    pages: {
      '/home': async () => ({ default: home }),
      '/list': async () => ({ default: definePeopleList(patients, { tap: ({ name }) => toast(name) }) }),
      '/form': async () => ({ default: definePersonForm(patients) }),
    },
  })
}

it('asks for whom, and offers to add somebody first', async () => {
  const app = await clinic()
  await app.tap('切换')
  expect(app.text).toContain('暂无就诊人')
  await app.tap('新增就诊人')
  expect(app.text).toContain('新增就诊人')
  await app.tap('保存')
  expect(app.text).toContain('姓名不能为空')
  await app.type('姓名', '陈安')
  await app.type('出生年份', '1990')
  await app.tap('保存')
  await app.wait(1000)
  expect(app.text).toContain('当前就诊人：暂无')

  await app.tap('切换')
  expect(app.has('当前')).toBe(false)
  await app.tap('陈安')
  expect(app.text).toContain('当前就诊人：陈安')
  await app.tap('切换')
  expect(app.has('当前')).toBe(true)
})

it('lists them anew after a change, and leaves out what an add-on doesn’t do', async () => {
  const app = await clinic([{ patient_id: 7, name: '陈安', age: null }])
  await app.open('/list')
  expect(app.has('删除')).toBe(false)
  await app.tap('编辑')
  expect(app.text).toContain('编辑就诊人')
  await app.type('姓名', '陈平')
  await app.type('年龄', '37')
  await app.tap('保存')
  await app.wait(1000)
  expect(app.text).toContain('陈平 年龄 37')
  await app.tap('陈平')
  expect(app.route).toBe('/list')
})
