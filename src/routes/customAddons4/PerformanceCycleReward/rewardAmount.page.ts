/*
 * Breaks one grant, named by `grant_id` in the address, down into its kinds of reward and lists
 * the entries below. There is no info call: the head takes its sums from the `topData` that comes
 * with the list.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import { withQuery } from '@/utils/page/withQuery'
import { noAmount } from '@/utils/values/money'
import { performanceCycleRewardApi } from './api'

export default withQuery({ grant_id: 0 }, ({ grant_id }) =>
  defineLedger({
    title: '奖励金额',
    head: (_, { list, topData }) => {
      // A 0 before the reply would tell that nothing was earned.
      const none = list ? 0 : noAmount
      // The sums are strings, so "0.00" is shown as sent; only an empty or missing one gives way
      // to `none`.
      return {
        main: { title: '总奖励(元)', value: topData?.total_award || none },
        figures: [
          { title: '业绩奖励', value: topData?.award_cycle || none },
          { title: '渠道奖励', value: topData?.award_channel || none },
          { title: '平级奖', value: topData?.award_peer || none },
        ],
      }
    },
    filters: [{ kind: 'search', placeholder: '请输入用户ID/昵称', query: (keyword) => ({ keyword }) }],
    list: performanceCycleRewardApi.getAwardLogList,
    query: { grant_id },
    limit: 10,
    // The kind of reward serves as the label of its own amount, with '--' for a missing kind.
    row: ({ award_date, award_source, award_type, money }) => ({
      icon: 'clock-o',
      title: award_date || '--',
      lines: {
        奖励来源: award_source || undefined,
        [award_type || '--']: `${money || 0}元`,
      },
    }),
  }),
)
