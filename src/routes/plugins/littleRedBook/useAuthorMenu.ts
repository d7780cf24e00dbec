import IconChoice from '@/modules/posts/IconChoice.vue'
import type { MediaKind } from '@/modules/posts/publishAs'
import { notes, type NoteRow } from '@/modules/posts/records'
import { openDialog } from '@/platform/dialogs'
import { askModal } from '@/platform/modal'
import { usePage } from '@/platform/pages'
import { useSubmit } from '@/utils/session/useSubmit'
import { noteApi } from './api'

/** What authors do with a note of theirs; once it is deleted its page closes. */
export function useAuthorMenu() {
  const page = usePage()
  return useSubmit(async ({ id, is_top }: NoteRow, kind: MediaKind) => {
    const act = await openDialog<'remove' | 'top' | 'edit'>(IconChoice, {
      choices: [
        { name: 'remove', title: '删除', icon: 'delete-o' },
        is_top
          ? { name: 'top', title: '取消置顶', icon: 'down' }
          : { name: 'top', title: '置顶', icon: 'back-top' },
        { name: 'edit', title: '编辑', icon: 'edit' },
      ],
    })
    if (act === 'edit') page.open('/plugins/littleRedBook/release/index', { name: kind, forms: 'grass', id })
    if (act === 'remove' && (await askModal({ content: '确定要删除吗？' }))) {
      await noteApi.remove({ id }, { showDone: true })
      page.back()
      notes.remove(id)
    }
    if (act === 'top') {
      const next = Number(!is_top)
      await noteApi.setTop({ id, is_top: next }, { showDone: true })
      notes.change(id, { is_top: next })
    }
  }).submit
}
