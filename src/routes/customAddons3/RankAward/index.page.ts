/*
 * Shows a member's award summary over three tabs: friends, awards and positions. The summary comes
 * first in importance, because the presence of `expect_award` decides which settlement states
 * exist and what each status number means. The chosen period narrows the summary, while the lists
 * are asked for without it. The awards carry the status of their query along, so that caption and
 * rows can be judged by it.
 */
import { defineComponent, h, shallowRef } from 'vue'
import type { DateRange } from '@/components/calendar'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { formatAddress } from '@/platform/pages'
import type { QueryOf } from '@/utils/server/contract'
import { rankAwardApi, type RankAwardSummary } from './api'
import AwardPeriod from './AwardPeriod.vue'
import RewardInfo from './RewardInfo.vue'
import { isPending, settlementStates } from './settlementStates'

const friends = ledgerList({
  list: rankAwardApi.getFriendList,
  query: { status: 0 },
  limit: 5,
  row: ({ avatar_url, nickname, level_name, mobile, ...friend }) => ({
    person: { avatar_url, nickname, marks: [level_name || '--', mobile || '--'] },
    figures: [
      { title: '销售提成', value: friend.sale_award || 0 },
      { title: '复购补贴奖', value: friend.re_buy_award || 0 },
      { title: '服务奖', value: friend.service_award || 0 },
      { title: '消费金额', value: friend.total_price || 0 },
    ],
  }),
})

const positions = ledgerList({
  // The server answers with a bare array; wrapping it in `list` gives it the shape that the paged
  // lists have.
  list: async (query: QueryOf<typeof rankAwardApi.getRankList>) => ({
    list: await rankAwardApi.getRankList(query),
  }),
  query: { status: 0 },
  limit: 5,
  unpaged: true,
  row: ({ id, rank_text, free_deep }) => ({
    title: rank_text || '--',
    status: { text: '查看详情', tone: 'over' },
    lines: { '已解锁奖励：': `第${free_deep || 0}单` },
    opens: formatAddress({ route: '/customAddons3/RankAward/pointInfo', query: { id } }),
  }),
})

/** With the state that was asked for: what an award shows depends on it. */
const awards = async (query: QueryOf<typeof rankAwardApi.getAwardLogList>) => ({
  ...(await rankAwardApi.getAwardLogList(query)),
  state: query.status,
})

export default defineComponent({
  setup() {
    // The calendar hands over a whole new range, which is what a `shallowRef` notices; changing
    // `startDate` inside the old object would go unseen.
    const period = shallowRef<DateRange>({ startDate: '', endDate: '' })

    const page = defineLedger({
      title: '阶奖排位',
      // `isTold` marks a summary that has arrived, even if the reply held no data. Without it, an
      // empty answer and one still awaited would look the same.
      async info(): Promise<Partial<RankAwardSummary> & { isTold: true }> {
        const { startDate, endDate } = period.value
        // A period counts once both days are set; otherwise `date` is left out altogether and the
        // summary covers no particular days.
        const date = startDate && endDate ? { date: `${startDate},${endDate}` } : {}
        return { ...(await rankAwardApi.getUserInfo(date))?.data, isTold: true }
      },
      head: (summary) => ({
        figures: settlementStates(summary).map(({ name, field }) => ({
          title: name,
          value: summary[field] || 0,
        })),
      }),
      panel: () =>
        h(AwardPeriod, {
          modelValue: period.value,
          'onUpdate:modelValue': (range: DateRange) => (period.value = range),
        }),
      tabs: [
        { name: '我的好友', own: friends },
        {
          name: '奖励明细',
          // The note stands over state 0 alone, the first one offered, whichever that is for this
          // member.
          caption: (_, { state }) => (state ? '' : '注：订单售后会导致奖励无效，最终以待结算、已结算为准'),
        },
        { name: '点位详情', own: positions },
      ],
      list: awards,
      query: { status: 0 },
      limit: 5,
      // The index is the status that gets sent. With `expect_award` the states start at 预收益, so
      // 待结算 is 1; without it 待结算 is 0. Index 0 adds nothing to the query, as the tab's own query
      // already says 0.
      filters: (summary, { wait_count }) => [
        {
          kind: 'choice',
          title: '结算状态',
          // Which states there are, and so what each number means, only the summary tells.
          options: (summary.isTold ? settlementStates(summary) : []).map(({ name, field }, status) => ({
            name: field === 'wait_award' ? `${name}(${wait_count || 0})` : name,
            query: status ? { status } : {},
          })),
        },
      ],
      // Before the summary is there, `isPending` would take the missing `expect_award` for a
      // member without that state, so the award counts as not pending until then.
      row: (item, { state }, summary) =>
        h(RewardInfo, { item, isPending: Boolean(summary.isTold) && isPending(item, state, summary) }),
      reload: 'show',
    })
    return () => h(page)
  },
})
