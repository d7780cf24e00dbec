import type { OrderContent } from '@/modules/orders/types'

const clinicGoods = 'Zentaro'

/** Marks the goods that were prescribed. */
export const withSource = (content: OrderContent, source?: string): OrderContent => ({
  ...content,
  goods: content.goods?.map((line) => ({ ...line, tag: source === clinicGoods ? clinicGoods : undefined })),
})
