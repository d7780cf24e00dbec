import { toast } from '@/platform/toast'
import type { ApiReply } from '@/utils/server/contract'
import { accepted } from '@/utils/server/failure'
import { NoReply } from '@/utils/server/transport'

/**
 * Sends what takes an amount out of an account, and answers the accepting reply. Without a reply nobody knows whether
 * the amount has left: the fresh holding tells, which `refresh` loads, and there is no answer. Nor is there a warning
 * where `refresh` answers true: it has found what arrived.
 */
export async function sendAmount<Data>(call: Promise<ApiReply<Data>>, refresh?: () => Promise<unknown>) {
  try {
    const reply = await call
    await accepted(reply)
    return reply
  } catch (failure) {
    if (!(failure instanceof NoReply)) throw failure
    if ((await refresh?.()) === true) return undefined
    toast('没有收到回复，请先核对当前数量，以免重复提交')
    return undefined
  }
}
