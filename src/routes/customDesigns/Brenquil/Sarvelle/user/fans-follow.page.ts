/*
 * Shows fans, followed and mutual follows as tabs of one ledger. `loadNumbers` fetches the profile
 * whose counts go into the tab names, while each tab loads its own rows with its `type`. Both are
 * fetched anew when the page is shown again.
 */
import { h } from 'vue'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { withQuery } from '@/utils/page/withQuery'
import { datingApi } from '../../api'
import { datingPage } from '../../datingPage'
import { useLevelRights } from '../../levelRights'
import { FollowList, type MemberProfile } from '../../members'
import FollowCard from './FollowCard.vue'

/**
 * The order is that of the tabs on screen, and `current` picks the first one open among them.
 */
const tabs: { type: FollowList; text: string; count: keyof MemberProfile }[] = [
  { type: FollowList.fans, text: '粉丝数', count: 'fans_count' },
  { type: FollowList.followed, text: '关注', count: 'follow_count' },
  { type: FollowList.mutual, text: '互关', count: 'mutual_count' },
]

/** It takes what the tab tells, so that each tab asks for the numbers anew. */
const loadNumbers: (query: { type?: FollowList }) => Promise<MemberProfile> = () => datingApi.profile()

export default datingPage(
  withQuery({ current: 0 }, ({ current }) => {
    const rights = useLevelRights()
    return defineLedger({
      title: '粉丝/关注/互关',
      info: loadNumbers,
      firstTab: current,
      // Whose page lies over it may have been unfollowed or blocked there.
      reload: 'show',
      tabs: tabs.map(({ type, text, count }) => ({
        // A count that is absent reads as 0, so the tabs have names before the profile has come;
        // 12 fans give 粉丝数12.
        name: (member: Partial<MemberProfile>) => `${text}${member[count] ?? 0}`,
        info: { type },
        own: ledgerList({
          list: datingApi.follows,
          query: { type },
          // Rows are told apart by the other member, not by the follow.
          key: ({ user }) => user?.user_id,
          row: (follow) =>
            h(FollowCard, {
              follow,
              type,
              isLocked: rights.has('is_can_see_user_follow'),
              showsLastLogin: rights.has('is_can_user_last_login'),
            }),
        }),
      })),
    })
  }),
)
