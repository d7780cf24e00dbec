import { expect, it } from 'vitest'
import { defineComponent, h, reactive } from 'vue'
import { onPage } from '@tests/onPage'
import type { NoteRow } from './records'
import { sharedPosts } from './sharedPosts'
import { usePostLike } from './usePostActs'

it('tells a like that is taken back also on a list that was read before it', async () => {
  const listOf = (note: Pick<NoteRow, 'is_likes' | 'like_num'>) => {
    const list = reactive({
      rows: [{ id: 1, user_id: 2, ...note }] as NoteRow[],
      setRows: (rows: NoteRow[]) => void (list.rows = rows),
      restart: async () => {},
    })
    return list
  }
  const [feed, own] = [listOf({ is_likes: 0, like_num: 4 }), listOf({ is_likes: 1, like_num: 5 })]
  const Note = defineComponent(() => {
    const posts = sharedPosts<NoteRow>()
    for (const list of [feed, own]) posts.keep(list)
    const like = usePostLike({ setLike: async () => {} }, posts)
    return () => h('button', { onClick: () => own.rows.forEach((note) => void like(note)) }, '点赞')
  })
  const app = await onPage(() => h(Note))
  await app.tap('点赞')
  expect([feed, own].map(({ rows }) => rows[0])).toMatchObject([
    { is_likes: 0, like_num: 4 },
    { is_likes: 0, like_num: 4 },
  ])
})
