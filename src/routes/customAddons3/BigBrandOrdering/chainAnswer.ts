import type { ApiReply } from '@/utils/server/contract'
import { accepted, orLost, orSay } from '@/utils/server/failure'

/** What the chains answer; `words` tell of a refusal without any. */
export const chainAnswer = <Data>(call: Promise<ApiReply<Data>>, words: string) =>
  accepted(orSay(orLost(call, '网络错误，请重试'), words))
