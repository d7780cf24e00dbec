/*
 * Checks where a comment total is looked for, in order: the list's own count wins over the tag's
 * 15, that tag comes next though 好评 stands before it, and the list's length is last.
 */
import { expect, it } from 'vitest'
import type { GoodsComments } from '@/utils/api/records/goods'
import { commentTotal } from './commentFilter'

const comment = { id: 1, created_at: '', score: 5, content: '好' }
const tags = [
  { name: '好评', count: 9 },
  { name: '全部评价', count: 15 },
]

it.each<[string, GoodsComments, number]>([
  ['with a count', { comments: { list: [comment], count: 21 }, comment_count: tags }, 21],
  ['with tags alone', { comments: { list: [comment], page_count: 8 }, comment_count: tags }, 15],
  ['with neither', { comments: { list: [comment] } }, 1],
])('finds how many comments there are in a reply %s', (_, reply, total) => {
  expect(commentTotal(reply)).toBe(total)
})
