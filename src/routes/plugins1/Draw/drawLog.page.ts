import { defineLedger } from '@/modules/ledger/defineLedger'
import { signed } from '@/modules/records/recordParts'
import { ContributionRecord } from '@/utils/api/records/contribution'
import { withQuery } from '@/utils/page/withQuery'
import { handleTime } from '@/utils/values/dates'
import { contributionLogApi, drawApi, RecordType } from './api'

const { earned, scoreIn, scoreOut, bonus, activation } = ContributionRecord
const titles: Record<number, string> = {
  [RecordType.draws]: '抽奖记录',
  [RecordType.tickets]: '抽奖券记录',
  [earned]: '我的贡献值',
  [scoreIn]: '积分转入',
  [scoreOut]: '积分转出',
  [bonus]: '我的分红',
  [activation]: '激活资产记录',
}

/** The records of draws, and of contributions, too. */
export default withQuery({ type: 1 }, ({ type }) =>
  defineLedger({
    title: titles[type] ?? '抽奖记录',
    list: type >= earned ? contributionLogApi.records : drawApi.records,
    query: { type },
    limit: 10,
    row: ({ desc, created_at, change_type, change_num }) => ({
      title: desc,
      time: handleTime(created_at),
      amount: signed(change_type, change_num),
    }),
  }),
)
