import { playVideo } from '@/components/video'
import type { NoteRow, PostKind } from '@/modules/posts/records'
import { openPage } from '@/platform/pages'
import { notePage } from '@/utils/page/notePage'

/** Opens a post where its kind is read; a short video plays here. */
export function openPost(kind: PostKind, note: NoteRow) {
  const { id, source } = note
  if (kind === 'grass') openPage(notePage(note, Boolean(source)))
  else if (kind === 'note') openPage(`/plugins/operating_note/${source ? 'video/index' : 'detail'}`, { id })
  else if (source?.video_url) void playVideo(source.video_url)
}
