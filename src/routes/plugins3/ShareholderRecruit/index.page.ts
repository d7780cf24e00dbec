import { defineApplication } from '@/modules/application/defineApplication'
import { checkMobile } from '@/modules/form/checks'
import { shopOutcome } from '@/modules/recruitment/shopOutcome'
import { shareholderRecruitApi, type ShareholderApplication } from './api'

const blank: ShareholderApplication = { id: 0, name: '', mobile: '', remark: '' }

export default defineApplication({
  title: '股东招募',
  load: shareholderRecruitApi.standing,
  outcome: ({ apply_step, check_remark }) =>
    shopOutcome(apply_step, {
      shop: '股东身份',
      reason: check_remark,
      next: { name: '进入股东中心', leads: '/plugins3/Shareholders/index' },
    }),
  values: ({ sent }) => ({ ...blank, ...sent }),
  fields: () => [
    { name: 'name', kind: 'text', label: '姓名', required: '请输入姓名', maxlength: 20 },
    { name: 'mobile', kind: 'mobile', label: '手机号', required: '请输入手机号', check: checkMobile() },
    {
      name: 'remark',
      kind: 'textarea',
      label: '申请说明',
      placeholder: '您的资源和推广计划，选填',
      maxlength: 200,
    },
  ],
  async send(application) {
    await shareholderRecruitApi.apply(application, { showDone: true })
  },
})
