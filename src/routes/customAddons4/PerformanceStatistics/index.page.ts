/*
 * Sets two lists under one head: friends with their performance, and the orders it comes from. The
 * summary fills the head and the card, and is also handed to both lists, which take names and
 * switches from it. Chosen days narrow the summary as well as the list in view, and they stay when
 * the tab changes.
 */
import { h } from 'vue'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { memberLine, oneself } from '@/modules/records/recordParts'
import { useRootStore } from '@/store/root'
import { handleTime } from '@/utils/values/dates'
import { DetailStatus, DetailType, performanceStatisticsApi, type PerformanceSummary } from './api'
import MyFriendsList from './MyFriendsList.vue'
import PerformanceCard from './PerformanceCard.vue'

/**
 * Gives each query both keys from the first call on, before any day is chosen.
 */
const always = { startDate: '', endDate: '' }
type Range = typeof always

/**
 * One filter for both lists: `query` hands the days to the list, `info` hands them to the summary.
 */
const range = {
  kind: 'range',
  placeholder: '选择日期范围',
  query: (days: Range) => days,
  info: (days: Range) => days,
} as const

const friends = ledgerList({
  list: performanceStatisticsApi.friends,
  query: always,
  filters: [range],
  // `user` may be missing from the summary; the empty object lets the rows be drawn all the same.
  rows: (friendsList, _, { user = {} }: Partial<PerformanceSummary>) =>
    h(MyFriendsList, { friendsList, user }),
})

const details = ledgerList({
  list: performanceStatisticsApi.details,
  query: always,
  // A function, because the names of the kinds come from the summary; the built-in names serve
  // where it has none.
  filters: ({ user = {} }: Partial<PerformanceSummary>) => [
    range,
    {
      kind: 'choice',
      title: '业绩类型',
      options: [
        { name: '全部', query: { type: DetailType.all } },
        { name: user.personal_performance_name || '个人业绩', query: { type: DetailType.personal } },
        { name: user.team_performance_name || '团队业绩', query: { type: DetailType.team } },
      ],
    },
    {
      kind: 'choice',
      title: '订单状态',
      options: [
        { name: '完成', query: { status: DetailStatus.finished } },
        { name: '支付', query: { status: DetailStatus.paid } },
      ],
    },
  ],
  // Prices are tested before the sign is added: the number 0 gives undefined, while the string
  // "0.00" reads ¥0.00. Kind and attribution also depend on their switches in the summary.
  row: (detail, _, summary: Partial<PerformanceSummary>) => {
    const { orderUser } = detail
    return {
      title: `订单编号: ${detail.order_no ?? ''}`,
      lines: {
        下单用户: memberLine(orderUser, (name, id) => `${name}(ID${id})`) ?? '',
        商品售价: detail.goods_price ? `¥${detail.goods_price}` : undefined,
        商品实付: detail.amount_paid ? `¥${detail.amount_paid}` : undefined,
        业绩类型: (summary.show_performance_type && detail.performance_type_text) || undefined,
        业绩归属: summary.show_performance_attribution ? detail.performance_attribution || '--' : undefined,
        下单时间: handleTime(detail.order_created_at),
      },
    }
  },
})

export default defineLedger({
  title: '业绩统计',
  // `always` goes first so that chosen days override it: {} sends two empty days.
  info: (days: Partial<Range>) => performanceStatisticsApi.summary({ ...always, ...days }),
  whenOff: 'notice',
  head: ({ user }) => ({
    person: oneself(useRootStore().userInfo?.level_name),
    lines: user?.promotion_criteria?.length ? [`升级条件：${user.promotion_criteria.join('；')}`] : [],
  }),
  // There is no card until the reply has a `user`. It is passed twice because it holds both the
  // settings and this month's news.
  panel: ({ user, total }) => user && h(PerformanceCard, { user, of: total ?? {}, news: user }),
  tabs: [
    { name: '我的好友', own: friends },
    { name: '业绩明细', own: details },
  ],
  keepsFilters: true,
})
