import { defineAllotment } from '@/editions/cloudStock/defineAllotment'

export default defineAllotment({
  receiver: { label: '用户ID', placeholder: '请输入用户ID', missing: '没有该用户~' },
})
