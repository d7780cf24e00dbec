import { definePersonForm } from '@/modules/people/definePersonForm'
import { recipients } from '../recipients'

export default definePersonForm(recipients, {
  notice: '根据政策要求，下单处方需进行用药人实名认证并开具电子处方单',
  submitText: '保存并添加',
})
