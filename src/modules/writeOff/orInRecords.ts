import { NoReply } from '@/utils/server/transport'

export const inRecords = '可能已核销，请先查看核销记录'

/** Tells a clerk where to look when a write-off stays without a reply: another try would be refused for that. */
export async function orInRecords<Data>(call: Promise<Data>): Promise<Data> {
  try {
    return await call
  } catch (failure) {
    if (failure instanceof NoReply) failure.advice = inRecords
    throw failure
  }
}
