import { defineLedger } from '@/modules/ledger/defineLedger'
import { handleTime } from '@/utils/values/dates'
import { bottleActivityApi, loadCapital } from './api'

export default defineLedger({
  title: '参加记录',
  info: loadCapital,
  whenOff: 'notice',
  tabs: [
    { name: (_, { count_data }) => `全部(${count_data?.total_count || 0})`, query: { status: '' } },
    { name: (_, { count_data }) => `未发放(${count_data?.not_count || 0})`, query: { status: 0 } },
    { name: (_, { count_data }) => `已完成(${count_data?.over_count || 0})`, query: { status: 1 } },
  ],
  list: bottleActivityApi.records,
  row: (joined, _, { coupon_name = '' }) => ({
    title: `${coupon_name}：${joined.num ?? ''}`,
    status: joined.status ? { text: '已发放', tone: 'good' } : { text: '未发放', tone: 'bad' },
    lines: { 预计发行时间: handleTime(joined.grant_time) },
    note: [
      [joined.activity_start_time, joined.activity_end_time].join('至'),
      [joined.start_time, joined.end_time].join('~'),
    ].join(' '),
  }),
})
