import { linkWatch, readWatch } from '@/platform/makersKits'
import type { CallOptions } from '@/utils/server/contract'
import { reportFailure } from '@/utils/server/failure'
import { getToken } from '@/utils/session/session'
import { examinationApi } from '../../api'

/** Where `hasWatchKit` says no. */
export const noWatchKit = '手表只能在安卓手机的 App 中连接'

/**
 * Links a watch, and hands the mall all that it has measured, each kind as it comes; one that fails stops no other.
 * Answers whether it is linked.
 */
export async function linkAndUpload(macAddress: string, options?: CallOptions) {
  const token = getToken()
  if (!(await linkWatch(macAddress))) return false
  for (const { kind, read } of readWatch()) {
    read
      .then(async ({ data }) => {
        // Read late, it would be kept as the data of who has logged in since.
        if (token === getToken())
          await examinationApi.uploadWatch({ type: kind, record: [data || []] }, options)
      })
      .catch(reportFailure)
  }
  return true
}
