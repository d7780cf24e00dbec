import type { FormColumn } from '@/utils/api/records/form'
import { block, nav } from './block'

const columns: FormColumn[] = [
  { id: 21, type: 'text', title: '称呼', required: 1, help_text: '请留下您的称呼', content_type: 1 },
  { id: 22, type: 'text', title: '手机号', required: 1, help_text: '请留下手机号', content_type: 2 },
  { id: 23, type: 'region', title: '想把店开在哪里', required: 1 },
  {
    id: 24,
    type: 'select',
    title: '准备投入',
    chooseList: [{ title: '10 万元以内' }, { title: '10 至 30 万元' }, { title: '30 万元以上' }],
  },
  { id: 25, type: 'textarea', title: '留言', tips: '想先了解什么' },
]

/** A campaign page that ends with a form. */
export function formPage() {
  const jump_config = JSON.stringify(JSON.stringify({ type: 2 }))
  return [
    nav({ name: '加盟咨询', mainPage: { defColor: '#f5f6f8' } }),
    block(
      'img-ad',
      { imgAdArr: [{ imgUrl: 'banner/partner-plain.svg' }] },
      { spaceStyle: { margin: '10px 12px 0' }, searchIpts: { borderRadius: '10px' } },
    ),
    {
      funcListItem: { type: 'form-page', template_id: 31, columns, formData: { params: { jump_config } } },
      isShow: true,
      data: {},
      computedStyle: {},
    },
  ]
}
