import { mallApi } from '@/utils/api'
import type { LiveQuery, LiveReplies } from '@/utils/api/records/decoration'

/** Asks for the present data of what a block was set up with: prices, stock, campaigns. */
export async function liveData<Kind extends keyof LiveReplies>(query: LiveQuery<Kind>) {
  const form = JSON.stringify([{ ...query, site: query.site ?? 1 }])
  return (await mallApi.index.getComponentsData({ form })) as LiveReplies[Kind]
}
