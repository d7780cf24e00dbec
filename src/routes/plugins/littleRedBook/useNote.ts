import { shallowRef } from 'vue'
import { notes } from '@/modules/posts/records'
import type { NoteRow } from '@/modules/posts/records'
import { useLoad } from '@/utils/server/useLoad'
import { noteApi } from './api'
import type { NoteDetail } from './api'

/** What may change while the note is read, here or on another page. */
const rowOf = (id: number, { grassInfo, blogger, is_likes, is_follow }: NoteDetail): NoteRow => ({
  id,
  title: grassInfo?.title,
  like_num: grassInfo?.like_num,
  share_num: grassInfo?.share_num,
  is_top: grassInfo?.is_top,
  is_likes,
  is_follow,
  user_id: blogger?.id ?? 0,
  nickname: blogger?.nickname,
  avatar_url: blogger?.avatar_url,
})

/** A note on its own page; `row` is nothing once it has been deleted. */
export function useNote(id: number) {
  const row = shallowRef<NoteRow>()
  const state = useLoad(async () => {
    const note = await noteApi.detail({ id })
    row.value = rowOf(id, note)
    return note
  })
  notes.keepOne(row, state.load)
  return { state, row }
}
