import { sharedPosts } from '@/modules/posts/sharedPosts'
import type { AccessType } from '../access'
import { brenquilApi } from '../api'
import { PostKind, type PostRecord } from '../community'

interface PostingRules {
  title?: string
  /** HTML. */
  rule?: string
  /** When they show: 1 each time that somebody publishes, 0 once a day. */
  type?: string
}

interface KindOfPost {
  access: Record<'comments' | 'like', AccessType>
  canBeReported: boolean
  /** Wherever posts of this kind are listed. */
  shared: ReturnType<typeof sharedPosts<PostRecord>>
  detail: typeof brenquilApi.getDynamicDetail
  like: typeof brenquilApi.userLikeDynamic
  remove: typeof brenquilApi.delUserDynamic
  publish: typeof brenquilApi.addDynamicData
  /** The newest posts, a member's own among them, with the rules for further ones. */
  newest(userId: number): Promise<{ list: PostRecord[]; rules: PostingRules }>
  comments: typeof brenquilApi.getDynamicComment
  comment: typeof brenquilApi.submitComment
  removeComment: typeof brenquilApi.delDynamicComment
}

const firstPage = { page: 1, limit: 10 }

export const postKinds: Record<PostKind, KindOfPost> = {
  [PostKind.square]: {
    access: { comments: '/dynamic/comments', like: '/dynamic/like' },
    canBeReported: true,
    shared: sharedPosts(),
    detail: brenquilApi.getDynamicDetail,
    like: brenquilApi.userLikeDynamic,
    remove: brenquilApi.delUserDynamic,
    publish: brenquilApi.addDynamicData,
    async newest() {
      const data = await brenquilApi.getCoupleList(firstPage)
      return {
        list: data?.list ?? [],
        rules: {
          title: data?.dynamic_dialog_title,
          rule: data?.dynamic_dialog_rule,
          type: data?.dynamic_dialog_type,
        },
      }
    },
    comments: brenquilApi.getDynamicComment,
    comment: brenquilApi.submitComment,
    removeComment: brenquilApi.delDynamicComment,
  },
  [PostKind.wall]: {
    access: { comments: '/couple/comments', like: '/couple/like' },
    canBeReported: false,
    shared: sharedPosts(),
    detail: brenquilApi.getCoupleDetail,
    like: brenquilApi.userWallLike,
    remove: brenquilApi.delUserCouple,
    publish: brenquilApi.addWallData,
    async newest(user_id) {
      const data = await brenquilApi.getUserWallList({ ...firstPage, user_id })
      return {
        list: data?.list ?? [],
        rules: {
          title: data?.couple_dialog_title,
          rule: data?.couple_dialog_rule,
          type: data?.couple_dialog_type,
        },
      }
    },
    comments: brenquilApi.getCoupleComment,
    comment: brenquilApi.submitWallComment,
    removeComment: brenquilApi.delCoupleComment,
  },
}

/** What an address names; a post of the square when it names nothing known. */
export const readPostKind = (type: string): PostKind =>
  type === PostKind.wall ? PostKind.wall : PostKind.square
