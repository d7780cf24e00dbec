import type { RecordContent, RecordLines } from '@/modules/records/types'
import { moneyText } from '@/utils/values/money'
import type { WeightRecord } from './api'

const paidLines = (record: WeightRecord, counted: RecordLines): RecordLines => ({
  结算期数: record.period,
  结算周期: record.billing_cycle_txt,
  时间范围: record.time_frame,
  ...counted,
  结算金额: record.award_money,
  结算时间: record.settlement_time,
})

const linesOf: Record<string, (record: WeightRecord) => RecordLines> = {
  weight: ({ order_no, award_money, settlement_time }) => ({
    订单编号: order_no,
    权重数量: award_money,
    创建时间: settlement_time,
  }),
  weight_bonus: (record) => paidLines(record, { 个人数量: record.self_num, 本期数量: record.total_num }),
  weight_achievement: (record) =>
    paidLines(record, { 个人业绩: record.self_num, 团队总业绩: record.total_num }),
}

export function weightRecord(record: WeightRecord): RecordContent {
  const goods = record.type === 'weight' ? record.goods : undefined
  return {
    goods: goods ? [{ ...goods, price: moneyText(goods.goods_price), note: record.status_msg }] : [],
    lines: { 奖励类型: record.type_txt, ...linesOf[record.type]?.(record) },
  }
}
