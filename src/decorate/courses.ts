/*
 * Turns a course into a card that shows either words or a price. priceWords is asked first, and
 * only a paid course for which it has no words gets price and listPrice.
 */
import type { GoodsCard } from '@/components/goodsCard'
import type { Amount } from '@/utils/values/money'

/** How a course is had. */
export const SellType = { paid: 1, forMembers: 2, free: 3, byRelay: 4 } as const

/** A course as cards show it. */
export interface CourseCard {
  id: number | string
  course_name: string
  /** The cover. */
  logo: string
  introduce?: string
  sell_type: number
  price?: Amount
  line_off_price?: Amount
  is_bought?: number
  views?: number
}

/** What stands where others have their price. */
function priceWords({ sell_type, price, is_bought }: CourseCard) {
  // Tested before the price, so a members' course at 0 still names its members.
  if (sell_type === SellType.forMembers) return '指定会员可看'
  if (sell_type === SellType.free || Number(price) === 0) return '免费'
  // A relay course with a price gets neither words nor a price.
  return sell_type === SellType.paid && is_bought ? '已购' : undefined
}

export function courseCard(course: CourseCard): GoodsCard {
  const { course_name, logo, introduce, sell_type, price, line_off_price, views } = course
  const gain = priceWords(course)
  // A bought course has words, so its price is gone.
  const isPriced = sell_type === SellType.paid && !gain
  return {
    picture: logo,
    title: course_name,
    subtitle: introduce,
    notes: views ? [`${views}人看过`] : [],
    gain,
    ...(isPriced && { price, listPrice: line_off_price }),
  }
}
