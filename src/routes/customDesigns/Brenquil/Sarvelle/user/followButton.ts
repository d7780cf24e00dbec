import { FollowList, type FollowRow } from '../../members'

interface FollowButton {
  text: string
  act: 'follow' | 'unfollow'
}

/** What a row offers. Who may not see their fans, `isLocked`, can't follow them back either. */
export function followButton(
  type: FollowList,
  { is_mutual }: Pick<FollowRow, 'is_mutual'>,
  isLocked: boolean,
): FollowButton | undefined {
  if (type === FollowList.fans && isLocked) return undefined
  if (is_mutual === 1) return { text: '互相关注', act: 'unfollow' }
  if (type === FollowList.fans) return { text: '回关', act: 'follow' }
  return type === FollowList.followed ? { text: '取消关注', act: 'unfollow' } : undefined
}
