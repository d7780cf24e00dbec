import { toast } from '@/platform/toast'
import type { ApiReply } from '@/utils/server/contract'
import { confirmed } from '@/utils/server/failure'
import { mayHaveArrived } from '@/utils/server/transport'

/**
 * Answers the number of a new trade. Without a reply nobody knows whether there is one: there is no answer then, and the
 * list of trades tells.
 */
export async function placeTrade(call: Promise<ApiReply<{ order_id: number } | null>>) {
  try {
    return (await confirmed(call))?.order_id
  } catch (failure) {
    if (!mayHaveArrived(failure)) throw failure
    toast('没有收到回复，请先核对订单，以免重复提交')
    return undefined
  }
}
