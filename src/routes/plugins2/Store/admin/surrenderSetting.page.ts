import { defineApplication } from '@/modules/application/defineApplication'
import { storeProfitApi } from './api'

export default defineApplication({
  title: '让利设置',
  load: () => storeProfitApi.concession(),
  values: ({ rate = 0, min = 0, max = 100 }) => ({
    rate: String(rate),
    range: `${min}% 至 ${max}%`,
    new_rate: '',
  }),
  fields: (_, { min = 0, max = 100 }) => [
    {
      name: 'rate',
      kind: 'text',
      label: '当前让利比例',
      placeholder: '当前让利比例',
      unit: '%',
      disabled: true,
    },
    { name: 'range', kind: 'text', label: '让利比例最低/最高', disabled: true },
    {
      name: 'new_rate',
      kind: 'number',
      label: '编辑让利比例',
      required: '请输入编辑让利比例',
      unit: '%',
      check: (typed) =>
        Number(typed) >= Number(min) && Number(typed) <= Number(max)
          ? undefined
          : `让利比例应在${min}%至${max}%之间`,
    },
  ],
  async send({ new_rate }) {
    await storeProfitApi.setConcession({ new_rate }, { showLoading: true, showDone: true })
  },
})
