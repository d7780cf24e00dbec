import { expect, it } from 'vitest'
import { h } from 'vue'
import { onPage } from '@tests/onPage'
import GoodsCommentRow from './GoodsCommentRow.vue'

it('a buyer without a name is not known by their whole number', async () => {
  const comment = {
    id: 1,
    mobile: '13812345678',
    created_at: '2027-01-01',
    score: 5,
    content: '好',
    pic_url: [],
  }
  const app = await onPage(() => h(GoodsCommentRow, { comment }))
  expect(app.text).toContain('138****5678')
})
