import { defineLedger } from '@/modules/ledger/defineLedger'
import { signed } from '@/modules/ledger/recordParts'
import { mallApi } from '@/utils/api'
import { withQuery } from '@/utils/page/withQuery'
import { handleTime } from '@/utils/values/dates'
import { drawApi, RecordType } from './api'

const { records } = mallApi.contribution

/** What is recorded, by its type: the last ones are contributions. */
const kinds: Record<number, { title: string; list: typeof records }> = {
  [RecordType.draws]: { title: '抽奖记录', list: drawApi.records },
  [RecordType.tickets]: { title: '抽奖券记录', list: drawApi.records },
  3: { title: '我的贡献值', list: records },
  4: { title: '积分转入', list: records },
  5: { title: '积分转出', list: records },
  6: { title: '我的分红', list: records },
  7: { title: '激活资产记录', list: records },
}

export default withQuery({ type: 1 }, ({ type }) => {
  const { title = '抽奖记录', list = drawApi.records } = kinds[type] ?? {}
  return defineLedger({
    title,
    list,
    query: { type },
    limit: 10,
    row: ({ desc, created_at, change_type, change_num }) => ({
      title: desc,
      time: handleTime(created_at),
      amount: signed(change_type, change_num),
    }),
  })
})
