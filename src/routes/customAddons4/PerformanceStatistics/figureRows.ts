/*
 * Sorts flat performance amounts into labelled rows, one for what was paid and one for the selling
 * price. `user` decides which rows there are and what the figures are called, while the amounts
 * come from `of`, so a friend's amounts can be laid out by the member's settings.
 */
import type { Figure } from '@/modules/records/types'
import type { PerformanceFigures, PerformanceUser } from './api'

interface FigureRow {
  basis: string
  figures: Figure[]
}

/** A row of figures for each basis that the mall counts on; what the reply leaves out isn't shown. */
export function figureRows(user: PerformanceUser, of: PerformanceFigures): FigureRow[] {
  // Titles and values meet by index, so both arrays below must keep the order of the titles.
  const row = (values: (string | number | null | undefined)[]) =>
    [
      user.personal_performance_name || '个人业绩',
      user.region_performance_name || '大区业绩',
      user.community_performance_name || '小区业绩',
      user.total_performance_name || '总业绩',
    ].flatMap((title, index) => {
      const value = values[index]
      // An empty string counts as 0, not as left out: ['', null, undefined, 8] gives 个人业绩 0 and
      // 总业绩 8.
      return value === undefined || value === null ? [] : [{ title, value: value || 0 }]
    })
  const paid = [
    of.personal_achievement_amount_paid,
    of.max_amount_paid,
    of.min_amount_paid,
    of.total_performance_amount_paid,
  ]
  const price = [of.personal_achievement_price, of.max_price, of.min_price, of.total_performance_price]
  return [
    ...(user.according_actual_payment ? [{ basis: '按商品实付', figures: row(paid) }] : []),
    ...(user.according_selling_price ? [{ basis: '按商品售价', figures: row(price) }] : []),
  ].filter(({ figures }) => figures.length)
}
