import type { GoodsLine } from '@/modules/records/types'
import type { StockRow } from '@/utils/api/records/cloudStock'
import { told } from '@/utils/values/told'
import type { HeldGoods } from './agentApi'

/** Goods with what an agent has of them in the cloud. */
export const agentGoodsLine = ({ cover_pic, goods_name, agent_stock }: StockRow): GoodsLine => ({
  pic_url: cover_pic,
  goods_name,
  note: told`云库存：${agent_stock}`,
})

/** `num` is left out where the mall doesn't tell it. */
export type HeldLine = Pick<HeldGoods, 'cover_pic' | 'goods_name'> & Partial<Pick<HeldGoods, 'num'>>

/** Goods with how many of them can be sent out or exchanged. */
export const heldGoodsLine = ({ cover_pic, goods_name, num }: HeldLine): GoodsLine => ({
  pic_url: cover_pic,
  goods_name,
  note: told`拥有数量：${num}`,
})
