import type { ToldCategory } from '@/modules/categoryMenu/types'
import type { GoodsCategory } from '@/utils/api/records/goods'

/** A category as add-ons tell it that have trees of their own. */
export const categoryReply = ({ id, name, child = [] }: GoodsCategory): ToldCategory => ({
  id,
  name,
  sonArr: child.map(categoryReply),
})
