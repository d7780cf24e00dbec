/*
 * Turns one settlement of the bonus pool into the labelled lines of a ledger row.
 */
import type { PoolSettlement } from './api'

export const poolLines = ({ start, end, level, dispatch_money, money }: PoolSettlement) => ({
  开始日期: start,
  结束日期: end,
  分红类型: level,
  分红金额: dispatch_money,
  奖金池金额: money,
})
