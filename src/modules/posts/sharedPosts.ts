import { onScopeDispose } from 'vue'
import type { PagedList } from '@/utils/server/usePagedList'

/**
 * A post lies on several open pages: a feed, the post's own page above it, its author's page. What becomes of it on one
 * shows on all: `const notes = sharedPosts<NoteRow>()`, `notes.keep(list)` where they are listed, and then
 * `notes.change(id, likeToggled)`.
 */
export function sharedPosts<Post extends { id: number }>() {
  /** Answers what a post is from now on; nothing when it is gone. */
  type Edit = <Row extends Post>(post: Row) => Row | undefined
  const lists = new Set<{ edit: (edit: Edit) => void; restart: () => void }>()

  /** `which`: its id, or several by what they have in common, such as their author. */
  function change(
    which: number | ((post: Post) => boolean),
    changes: Partial<Post> | ((post: Post) => Partial<Post>),
  ) {
    const isMeant = typeof which === 'number' ? (post: Post) => post.id === which : which
    const edit: Edit = (post) =>
      isMeant(post) ? { ...post, ...(typeof changes === 'function' ? changes(post) : changes) } : post
    for (const list of lists) list.edit(edit)
  }
  function remove(id: number) {
    for (const list of lists) list.edit((post) => (post.id === id ? undefined : post))
  }
  /** Something was published: the lists begin anew. */
  function restart() {
    for (const list of lists) list.restart()
  }

  /** Keeps a list up to date as long as its page lives. */
  function keep<Row extends Post>(list: PagedList<Row>) {
    const kept = {
      edit: (edit: Edit) =>
        list.setRows(list.rows.map(edit).filter((post): post is Row => post !== undefined)),
      restart: () => void list.restart(),
    }
    lists.add(kept)
    onScopeDispose(() => lists.delete(kept))
  }

  return { keep, change, remove, restart }
}
