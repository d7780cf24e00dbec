/*
 * Turns the outcome that the address names into a page: status 1 tells of success, 2 of failure,
 * with `desc` as the text beneath.
 */
import { h } from 'vue'
import krEmpty from '@/components/krEmpty.vue'
import { defineResult } from '@/modules/result/defineResult'
import { withQuery } from '@/utils/page/withQuery'
import { datingPage } from '../../datingPage'

const results: Record<string, { look: 'done' | 'failed'; title: string; picture: string } | undefined> = {
  1: { look: 'done', title: '报名成功', picture: 'status/success.png' },
  2: { look: 'failed', title: '报名失败', picture: 'status/fail.png' },
}

export default withQuery({ audit_status: '', desc: '' }, ({ audit_status, desc: text }) => {
  const result = results[audit_status]
  // A status without an entry ends here, so that the spread below has a look, title and picture.
  if (!result) return () => h(krEmpty, { text: text || '暂无报名结果' })
  return datingPage(
    defineResult({
      title: '',
      result: () => ({ ...result, text, buttons: [{ name: '返回活动详情' }] }),
    }),
  )
})
