import { orAdvise } from '@/utils/server/failure'

export const inRecords = '可能已核销，请先查看核销记录'

/** Tells a clerk where to look when a write-off stays without a reply: another try would be refused for that. */
export const orInRecords = <Data>(call: Promise<Data>) => orAdvise(call, inRecords)
