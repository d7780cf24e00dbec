import { ROLES } from '../store'
import type { SalesFigures } from '../dataApi'

const STATS = [
  { key: 'total_performance', title: '销售额(元)' },
  { key: 'order_num', title: '订单数' },
  { key: 'goods_num', title: '商品数' },
  { key: 'course_num', title: '课程数' },
  { key: 'total_commission', title: '提成(元)' },
] as const satisfies readonly { key: keyof SalesFigures; title: string }[]

type StatKey = (typeof STATS)[number]['key']

/** The figures that each role sees; others see the ranking alone. */
const statsConfig: Partial<Record<number, readonly StatKey[]>> = {
  [ROLES.BRANCH]: ['total_performance', 'order_num', 'goods_num', 'course_num'],
  [ROLES.CONSULTANT]: ['total_performance', 'order_num', 'goods_num', 'total_commission'],
  [ROLES.LECTURER]: ['total_performance', 'goods_num', 'course_num', 'total_commission'],
}

/** A figure that the reply lacks stays empty. */
export function statsOf(role: number, figures: SalesFigures = {}) {
  const shown = statsConfig[role] ?? []
  return STATS.filter(({ key }) => shown.includes(key)).map(({ key, title }) => ({
    title,
    value: figures[key] ?? '',
  }))
}
