import type { GoodsLine } from '@/modules/records/types'
import type { StockRow } from '@/utils/api/records/cloudStock'
import type { HeldGoods } from './agentApi'

/** Goods with what an agent has of them in the cloud. */
export const agentGoodsLine = ({ cover_pic, goods_name, agent_stock }: StockRow): GoodsLine => ({
  pic_url: cover_pic,
  goods_name,
  note: `云库存：${agent_stock || 0}`,
})

/** Goods with how many of them can be sent out or exchanged. */
export const heldGoodsLine = ({ cover_pic, goods_name, num }: Omit<HeldGoods, 'goods_id'>): GoodsLine => ({
  pic_url: cover_pic,
  goods_name,
  note: `拥有数量：${num ?? ''}`,
})
