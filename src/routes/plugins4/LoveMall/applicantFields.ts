import { checkMobile } from '@/modules/form/checks'
import type { Fields } from '@/modules/form/useForm'

/** Who applies, for an agency or for a centre. */
export const applicantFields: Fields<Record<'name' | 'mobile' | 'note', string>> = [
  {
    name: 'name',
    kind: 'text',
    label: '姓名',
    placeholder: '请输入您的真实姓名',
    required: '请输入您的真实姓名',
  },
  {
    name: 'mobile',
    kind: 'mobile',
    label: '手机号',
    placeholder: '请输入手机号',
    required: '请输入手机号',
    check: checkMobile(),
  },
  { name: 'note', kind: 'textarea', label: '备注', placeholder: '请输入备注' },
]
