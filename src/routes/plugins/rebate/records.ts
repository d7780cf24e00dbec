import { personOf } from '@/modules/records/recordParts'
import type { RecordContent } from '@/modules/records/types'
import { OrderStatus } from '@/utils/api/records/order'
import type { PageList } from '@/utils/api/records/page'
import { handleTime } from '@/utils/values/dates'
import { moneyText } from '@/utils/values/money'
import { rebateApi, type JoinedRebate, type PromotedOrder, type RebateRecordQuery } from './api'

const { inviteNum, payNum, rewardLog } = rebateApi

const orderTexts: Record<number, string> = {
  [OrderStatus.closed]: '已关闭',
  [OrderStatus.unpaid]: '待支付',
  [OrderStatus.paid]: '已支付',
  [OrderStatus.shipped]: '已发货',
  [OrderStatus.received]: '已收货',
  [OrderStatus.completed]: '已完成',
}

/** Does the order count towards the activity's standard? One that was sent back no longer can. */
export function standardOf(order: Pick<PromotedOrder, 'order_settlement_status' | 'refund_id'>) {
  const { order_settlement_status: settled, refund_id } = order
  if (settled === 1) return { text: '已达标', tone: 'good' } as const
  return !settled && !refund_id
    ? ({ text: '未达标', tone: 'waiting' } as const)
    : ({ text: '已失效', tone: 'over' } as const)
}

const promoted = (row: PromotedOrder): RecordContent => ({
  person: personOf(row.user),
  status: standardOf(row),
  lines: {
    '订单编号：': row.order_no,
    '下单时间：': handleTime(row.pay_at),
    '订单状态：': row.order && orderTexts[row.order.order_status],
    '实付金额：': moneyText(row.pay_money),
  },
  goods: [row.goods_info ?? []].flat().map(({ cover_pic: pic_url, goods_name }) => ({ pic_url, goods_name })),
})

const asRecords = <Row>(reply: PageList<Row>, record: (row: Row) => RecordContent) => ({
  ...reply,
  list: reply.list.map(record),
})

interface RecordSource {
  title: string
  load(query: RebateRecordQuery): Promise<PageList<RecordContent>>
  note?(joined: JoinedRebate): string
}

/** What has come of a member's part in an activity. */
export const recordSources = {
  invite: {
    title: '邀请人数',
    load: async (query) =>
      asRecords(await inviteNum(query), (user) => ({
        person: personOf(user),
        time: handleTime(user.created_at),
      })),
  },
  promote: { title: '推广下单数量', load: async (query) => asRecords(await payNum(query), promoted) },
  award: {
    title: '奖励明细',
    load: async (query) =>
      asRecords(await rewardLog(query), ({ name, money, order_no, created_at, status }) => ({
        title: name,
        time: handleTime(created_at),
        amount: { text: `+${moneyText(money)}`, tone: 'good' },
        status: status === 1 ? { text: '已发放', tone: 'good' } : { text: '待发放', tone: 'waiting' },
        lines: { '订单编号：': order_no },
      })),
    note: ({ activity }) => (activity.is_freeze_first_reward === 1 ? '首笔奖励在订单完成后发放' : ''),
  },
} satisfies Record<string, RecordSource>

export type RecordKind = keyof typeof recordSources
