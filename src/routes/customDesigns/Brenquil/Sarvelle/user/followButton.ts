import type { FollowRow } from '../../members'

/** 1 who follows the member, 2 whom they follow, 3 both. */
export type FollowListType = 1 | 2 | 3

interface FollowButton {
  text: string
  act: 'follow' | 'unfollow'
}

/** What a row offers. Who may not see their fans, `isLocked`, can't follow them back either. */
export function followButton(
  type: FollowListType,
  { is_mutual }: Pick<FollowRow, 'is_mutual'>,
  isLocked: boolean,
): FollowButton | undefined {
  if (type === 1 && isLocked) return undefined
  if (is_mutual === 1) return { text: '互相关注', act: 'unfollow' }
  if (type === 1) return { text: '回关', act: 'follow' }
  return type === 2 ? { text: '取消关注', act: 'unfollow' } : undefined
}
