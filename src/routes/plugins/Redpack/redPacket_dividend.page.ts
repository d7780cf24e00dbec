import { toldMembersOnly } from '@/modules/distribution/membership'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { incomeTile } from '@/modules/ledger/defineIncomeCentre'
import { memberLine, personOf, settledStatus } from '@/modules/records/recordParts'
import { handleTime } from '@/utils/values/dates'
import type { Amount } from '@/utils/values/money'
import { redpackApi } from './api'

const settled = 1
const atSettlement = 1

const earned = (title: string, amount: Amount = 0) =>
  Number(amount) > 0 ? [{ title, value: `${amount}元` }] : []

export default defineLedger({
  title: '红包分红',
  info: redpackApi.dividends.summary,
  gate: toldMembersOnly,
  head: ({ level_name = '', ...member }) => ({
    person: personOf(member, `红包拓客等级：${level_name}`),
    figures: [
      incomeTile('未结算', member.frozen_money),
      incomeTile('已结算', member.settle_money),
      incomeTile('总计(元)', member.total_money),
    ],
  }),
  tabs: [
    { name: '全部', query: { status: '' } },
    { name: '待结算', query: { status: 0 } },
    { name: '已结算', query: { status: 1 } },
  ],
  keepsFilters: false,
  filters: [
    {
      kind: 'range',
      placeholder: '选择起始时间 至 选择结束时间',
      query: ({ startDate, endDate }) => ({ start: startDate, end: endDate }),
    },
  ],
  list: redpackApi.dividends.log,
  query: { start: '', end: '' },
  row: ({ orderUser, ...order }) => ({
    title: `订单编号 ${order.order_no ?? ''}`,
    status: settledStatus(order.status === settled),
    lines: {
      下单用户: memberLine(orderUser, (name, id) => `${name}(${id})`),
      ...(order.settle_type === atSettlement
        ? { 结算时间: handleTime(order.settle_time) }
        : { 产生时间: handleTime(order.created_at) }),
    },
    figures: [...earned('获得冻结红包', order.frozen_redpack), ...earned('获得激活红包', order.redpack)],
  }),
})
