import { people } from '@/modules/people/people'
import { withUnit } from '@/modules/records/recordParts'
import { openPage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { explained, tongueApi, type TesterForm } from './api'

const relations = ['本人', '爱人', '子女', '父母', '其他亲属'].map((text, at) => ({ text, value: at + 1 }))
const sexes = ['男', '女'].map((text, at) => ({ text, value: at + 1 }))
const form = '/customAddons4/TongueDiagnosis/add-tester'

/** Nobody is 0 cm tall: that is an empty field. */
const measured = (value: number | string | undefined, unit: string) => (value ? `${value}${unit}` : undefined)

/** Whose tongues the shopper has looked at. */
export const testers = people({
  name: '测试人',
  list: ({ page }) => explained(tongueApi.testers.reply({ page, limit: 50 }), '获取检测人失败'),
  id: ({ id }) => id,
  line: ({ name, sex_text, relationship_text, age, height, weight }) => ({
    title: [name, sex_text].filter(Boolean).join(' '),
    status: { text: relationship_text, tone: 'own' },
    lines: { 年龄: withUnit(age, '岁'), 身高: measured(height, 'cm'), 体重: measured(weight, 'kg') },
  }),
  edit: (id) => openPage(form, id ? { type: 'edit', id } : { type: 'add' }),

  values: (): TesterForm => ({
    relationship: 0,
    name: '',
    sex: 0,
    age: '',
    height: '',
    weight: '',
    contact: '',
  }),
  fields: [
    {
      name: 'relationship',
      kind: 'select',
      label: '与我的关系',
      options: relations,
      placeholder: '请选择',
      required: '请选择关系',
    },
    { name: 'name', kind: 'text', label: '姓名', placeholder: '请输入姓名', required: '请输入姓名' },
    {
      name: 'sex',
      kind: 'select',
      label: '性别',
      options: sexes,
      placeholder: '请选择',
      required: '请选择性别',
    },
    { name: 'age', kind: 'number', label: '年龄', placeholder: '请输入年龄', required: '请输入年龄' },
    { name: 'height', kind: 'number', label: '身高(cm)', placeholder: '请输入身高' },
    { name: 'weight', kind: 'number', label: '体重(kg)', placeholder: '请输入体重' },
    { name: 'contact', kind: 'mobile', label: '联系方式', placeholder: '请输入联系方式' },
  ],
  load: (id) => explained(tongueApi.tester.reply({ id }), '获取详情失败'),
  async save(typed, id, page) {
    const showLoading = '提交中...'
    const call = id
      ? tongueApi.changeTester.reply({ id, ...typed }, { showLoading })
      : tongueApi.addTester.reply({ ...typed }, { showLoading })
    await explained(call, '操作失败', '网络异常，请重试')
    toast(id ? '修改成功' : '添加成功')
    page.backLater(1500)
  },
})
