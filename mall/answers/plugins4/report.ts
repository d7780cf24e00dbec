/*
 * Offers five reasons numbered from 1 and confirms a submitted report with a message, without
 * keeping what was sent.
 */
import { reportApi } from '@/routes/plugins4/report/api'
import { answer } from '../../engine'
import { sample } from '../../engine/samples'

sample('/plugins4/report/index', { id: 9001, from: 'goods' })

answer(reportApi.reasons, () => ({
  list: ['广告推销', '辱骂攻击', '虚假评价', '泄露隐私', '其他'].map((name, index) => ({
    id: index + 1,
    name,
  })),
}))
answer(reportApi.submit, (_, visit) => {
  visit.msg = '举报已提交，我们会尽快处理'
  return null
})
