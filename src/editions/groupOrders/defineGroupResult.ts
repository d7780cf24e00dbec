import { defineComponent, h } from 'vue'
import type { GroupResult } from '@/utils/api/records/groupOrder'
import type { ShareData } from '@/utils/sharing/share'
import GroupResultPage from './GroupResultPage.vue'

export interface ResultOptions<Result extends GroupResult> {
  load(): Promise<Result>
  /** How the group stands. */
  headline(result: Partial<Result>): string | undefined
  /** Before "玩法". */
  playName(result: Partial<Result>): string
  /** What runs through at the top. */
  ticker?(result: Result): readonly { id: number; avatar_url?: string; text: string }[]
  /** Where "返回首页" leads. */
  home: string
  /** The page that an invitation opens. */
  invitation(result: Result): NonNullable<ShareData['share_url']>
}

/** What follows a payment for a place in a group: how long it takes, who else waits, and the way to invite others. */
export function defineGroupResult<Result extends GroupResult>(options: ResultOptions<Result>) {
  const checked = options as ResultOptions<never> as ResultOptions<GroupResult>
  return defineComponent({
    name: 'GroupResultPage',
    render: () => h(GroupResultPage, { options: checked }),
  })
}
