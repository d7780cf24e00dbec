import { defineLedger } from '@/modules/ledger/defineLedger'
import { oneself } from '@/modules/records/recordParts'
import type { RecordContent } from '@/modules/records/types'
import { withQuery } from '@/utils/page/withQuery'
import { bossApi, type CapSource } from './api'

/** Who or what stands behind a change of the cap. */
export const defineCapSources = (row: (source: CapSource) => RecordContent) =>
  withQuery({ id: 0 }, ({ id }) =>
    defineLedger({
      title: '股东管理',
      head: () => ({ person: oneself() }),
      list: bossApi.getBonusDetailList,
      query: { log_id: id },
      limit: 5,
      row,
    }),
  )
