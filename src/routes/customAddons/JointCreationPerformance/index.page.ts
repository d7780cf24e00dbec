import { toldMembersOnly } from '@/modules/distribution/membership'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { accountFigure, oneself, settledStatus } from '@/modules/records/recordParts'
import { formatAddress } from '@/platform/pages'
import { handleTime } from '@/utils/values/dates'
import { Generation, jointPerformanceApi } from './api'

/** The second generation shows until a summary has come that doesn't ask for it. */
const summary = async () => ({ is_hidden: 1, ...(await jointPerformanceApi.summary()) })

export default defineLedger({
  title: '联创业绩',
  info: summary,
  whenOff: 'notice',
  gate: toldMembersOnly,
  head: ({ user, desc = '', frozen_achievement, settle_achievement, total_achievement }) => ({
    person: { ...oneself(`结算周期: ${desc}`), ...user },
    figures: [
      accountFigure({ text: '未结算', price: frozen_achievement, company: '元' }),
      accountFigure({ text: '已结算', price: settle_achievement, company: '元' }),
      accountFigure({ text: '总计', price: total_achievement, company: '元' }),
    ],
  }),
  tabs: [
    { name: '全部', query: { status: '' } },
    { name: '待结算', query: { status: 0 } },
    { name: '已结算', query: { status: 1 } },
  ],
  list: jointPerformanceApi.periods,
  key: ({ id, cid }) => `${id} ${cid}`,
  row({ id, cid, ...period }, _, { is_hidden = 0 }) {
    const members = (type: number) => formatAddress({ route: './details', query: { type, id, cid } })
    return {
      title: `统计时间：${handleTime(period.static_time)}`,
      status: settledStatus(Boolean(period.status), '待结算'),
      lines: {
        直属业绩: period.self_achievement ?? '',
        间接业绩: { text: period.first_achievement ?? '', opens: members(Generation.indirect) },
        ...(is_hidden === 0 && {
          二代业绩: { text: period.second_achievement ?? '', opens: members(Generation.second) },
        }),
      },
    }
  },
})
