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
  const lists = new Set<(edit: Edit) => void>()

  /** `which`: its id, or several by what they have in common, such as their author. */
  function change(
    which: number | ((post: Post) => boolean),
    changes: Partial<Post> | ((post: Post) => Partial<Post>),
  ) {
    const isMeant = typeof which === 'number' ? (post: Post) => post.id === which : which
    const edit: Edit = (post) =>
      isMeant(post) ? { ...post, ...(typeof changes === 'function' ? changes(post) : changes) } : post
    for (const editList of lists) editList(edit)
  }
  function remove(id: number) {
    for (const editList of lists) editList((post) => (post.id === id ? undefined : post))
  }

  /** Keeps a list up to date as long as its page lives. */
  function keep<Row extends Post>(list: PagedList<Row>) {
    const editList = (edit: Edit) =>
      list.setRows(list.rows.map(edit).filter((post): post is Row => post !== undefined))
    lists.add(editList)
    onScopeDispose(() => lists.delete(editList))
  }

  return { keep, change, remove }
}
