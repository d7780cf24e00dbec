import { readWatch } from '@/platform/makersKits'
import type { CallOptions } from '@/utils/server/contract'
import { reportFailure } from '@/utils/server/failure'
import { examinationApi } from '../../api'

/** Where `hasWatchKit` says no. */
export const noWatchKit = '手表只能在安卓手机的 App 中连接'

/** Hands the mall all that the linked watch has measured, each kind as it comes; one that fails stops no other. */
export function uploadWatch(options?: CallOptions) {
  for (const { kind, read } of readWatch()) {
    read
      .then(({ data }) => examinationApi.uploadWatch({ type: kind, record: [data || []] }, options))
      .catch(reportFailure)
  }
}
