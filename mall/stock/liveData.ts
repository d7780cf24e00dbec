import type { LiveQuery, LiveReplies } from '@/utils/api/records/decoration'
import type { Visit } from '../engine'

type Source = (query: LiveQuery, visit: Visit) => unknown

const sources = new Map<string, Source>()

/** Says what the live data of blocks of one kind is made of. */
export function answerLive<Kind extends keyof LiveReplies>(
  kind: Kind,
  source: (query: LiveQuery<Kind>, visit: Visit) => LiveReplies[Kind],
) {
  sources.set(kind, source as Source)
}

/** The reply to the one query that a block sends. */
export function liveReply(form: string, visit: Visit) {
  const [query] = JSON.parse(form) as LiveQuery[]
  return query && sources.get(query.identify)?.(query, visit)
}
