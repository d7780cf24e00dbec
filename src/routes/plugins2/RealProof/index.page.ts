import { idCardSamples } from '@/components/pictures/idCardSamples'
import { defineApplication } from '@/modules/application/defineApplication'
import { realProofApi } from './api'
import { pages, resultOf } from './proof'

export default defineApplication({
  title: '实名认证',
  pages: { form: pages.person, result: pages.result },
  load: () => realProofApi.proof(),
  outcome: resultOf,
  values: ({ name = '', id_card = '' }) => ({ name, id_card, front_pic: '', back_pic: '' }),
  fields: () => [
    { name: 'name', kind: 'text', label: '真实姓名', required: '请输入真实姓名' },
    {
      name: 'id_card',
      kind: 'idCard',
      label: '身份证号',
      required: '请输入身份证号',
      check: (id) => (id.length === 18 ? undefined : '请输入正确的身份证号'),
    },
    {
      name: 'front_pic',
      kind: 'picture',
      label: '身份证人像面',
      required: '请上传身份证人像面',
      sample: idCardSamples.portrait,
    },
    {
      name: 'back_pic',
      kind: 'picture',
      label: '身份证国徽面',
      required: '请上传身份证国徽面',
      sample: idCardSamples.emblem,
    },
  ],
  async send(person) {
    await realProofApi.provePerson(person, { showLoading: true })
  },
})
