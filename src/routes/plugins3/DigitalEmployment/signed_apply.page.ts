import { idCardSamples } from '@/components/pictures/idCardSamples'
import { defineApplication } from '@/modules/application/defineApplication'
import { checkMobile } from '@/modules/form/checks'
import { employmentApi, type EmploymentApplication } from './api'

const side = { kind: 'picture', maxBytes: 5 * 1024 * 1024 } as const

export default defineApplication({
  title: '签约申请',
  load: () => employmentApi.paperTypes(),
  values: (): EmploymentApplication => ({
    name: '',
    userPhone: '',
    paper_type: '',
    idNum: '',
    bankCard: '',
    comments: '',
    paperFront: '',
    paperBack: '',
  }),
  fields: (_, { list = [] }) => [
    { name: 'name', kind: 'text', label: '姓名', required: '请输入姓名' },
    { name: 'userPhone', kind: 'mobile', label: '手机号', required: '请输入手机号', check: checkMobile() },
    {
      name: 'paper_type',
      kind: 'select',
      label: '身份证类型',
      placeholder: '请选择身份证类型',
      required: '请选择身份证类型',
      options: list.map(({ id, name }) => ({ text: name, value: id })),
    },
    { name: 'idNum', kind: 'account', label: '身份证号', required: '请输入身份证号' },
    { name: 'bankCard', kind: 'digits', label: '银行卡号', required: '请输入银行卡号' },
    { name: 'comments', kind: 'textarea', label: '备注' },
    { ...side, name: 'paperFront', label: '上传身份证人像面', sample: idCardSamples.portrait },
    { ...side, name: 'paperBack', label: '上传身份证国徽面', sample: idCardSamples.emblem },
  ],
  submitText: '确认',
  async send(application) {
    await employmentApi.apply(application, { showLoading: true, showDone: '提交成功' })
  },
})
