import { onScopeDispose, type Ref } from 'vue'
import type { PagedList } from '@/utils/server/usePagedList'

/**
 * A post lies on several open pages: a feed, the post's own page above it, its author's page. What becomes of it on one
 * shows on all: `const notes = sharedPosts<NoteRow>()`, `notes.keep(list)` where they are listed, and then
 * `notes.change(id, likedOrNot(true))`.
 */
export function sharedPosts<Post extends { id: number }>() {
  type List = Pick<PagedList<Post>, 'rows' | 'setRows' | 'restart'>
  const lists = new Set<List>()

  /** `which`: its id, or several by what they have in common, such as their author. */
  function change(
    which: number | ((post: Post) => boolean),
    changes: Partial<Post> | ((post: Post) => Partial<Post>),
  ) {
    const isMeant = typeof which === 'number' ? (post: Post) => post.id === which : which
    const edit = (post: Post) => ({ ...post, ...(typeof changes === 'function' ? changes(post) : changes) })
    for (const list of lists) list.setRows(list.rows.map((post) => (isMeant(post) ? edit(post) : post)))
  }
  function remove(id: number) {
    for (const list of lists) list.setRows(list.rows.filter((post) => post.id !== id))
  }
  /** Something was published: the lists begin anew. */
  function restart() {
    for (const list of lists) void list.restart()
  }

  /** Keeps a list up to date as long as its page lives. */
  function keep(list: List) {
    lists.add(list)
    onScopeDispose(() => lists.delete(list))
  }

  /** The same for a post on a page of its own, which `reload` asks for anew. */
  function keepOne(post: Ref<Post | undefined>, reload: () => Promise<void>) {
    keep({
      get rows() {
        return post.value ? [post.value] : []
      },
      setRows([changed]) {
        const isGone = post.value && !changed
        post.value = changed
        // The mall says what has become of it.
        if (isGone) void reload()
      },
      restart: reload,
    })
  }

  return { keep, keepOne, change, remove, restart }
}
