import type { OrderLine } from '@/modules/orderPieces/orderLine'
import type { ChainOrderLine } from './api'

/** Each chain has names of its own for what stands on a line. */
export function goodsLine(line: ChainOrderLine): OrderLine {
  return {
    goods_name: line.goods_name || line.goodsName || line.name || '',
    pic_url: line.img || line.goodsImg || line.image || '',
    attr: line.skuName || line.specText || line.memo,
    price: line.goods_price,
    num: line.num,
  }
}
