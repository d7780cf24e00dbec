import type { Product } from './products'

const story: Product['story'] = [
  '付款后次数立即到账，在“AI体质检测”中使用。',
  '检测结果仅供日常调理参考，不能代替医生诊断。',
]

/** Tests of one's constitution, which an outside service runs. Their numbers begin at `firstAiTest`. */
export const aiTests: (Product & { times: number })[] = [
  {
    name: 'AI体质检测 1次',
    subtitle: '付款后立即到账',
    category: '',
    price: 9.9,
    shape: 'notebook',
    tone: 'jade',
    sold: 532,
    story,
    times: 1,
  },
  {
    name: 'AI体质检测 5次',
    subtitle: '全家人都能用',
    category: '',
    price: 39,
    shape: 'notebook',
    tone: 'amber',
    sold: 214,
    story,
    times: 5,
  },
]
export const firstAiTest = 871
