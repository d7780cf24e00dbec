import { formatAddress, onPageShare } from '@/platform/pages'
import { useSubmit } from '@/utils/session/useSubmit'
import { $share, sharePage } from '@/utils/sharing/share'
import type { PostActions } from './postCalls'
import { likedOrNot, type NoteRow } from './records'
import type { sharedPosts } from './sharedPosts'

type Shared = Pick<ReturnType<typeof sharedPosts<NoteRow>>, 'change'>

/** Likes a post, or no longer does; whatever lists it tells so. */
export function usePostLike(api: Pick<PostActions, 'setLike'>, posts: Shared) {
  return useSubmit(async ({ id, is_likes }: Pick<NoteRow, 'id' | 'is_likes'>) => {
    await api.setLike(id, !is_likes)
    posts.change(id, likedOrNot(!is_likes))
  }).submit
}

/** Shares the post that the page shows, `route` being the page that the link opens; it counts once it has gone out. */
export function usePostSharing(
  api: Pick<PostActions, 'share'>,
  posts: Shared,
  shown: () => NoteRow | undefined,
  route: string,
) {
  onPageShare(() => {
    const { id, title, cover_pic, source } = shown() ?? {}
    return $share.initShareUrl({
      share_title: title,
      share_pic: cover_pic || source?.cover,
      share_url: id ? formatAddress({ route, query: { id } }) : undefined,
    })
  })
  return useSubmit(async () => {
    const post = shown()
    if (!post || !(await sharePage())) return
    api
      .share({ id: post.id })
      .then(() => posts.change(post.id, ({ share_num = 0 }) => ({ share_num: share_num + 1 })))
      .catch((failure: unknown) => console.info('share not counted', failure))
  }).submit
}
