import type { OrderLine } from '@/modules/orderPieces/orderLine'
import { static_img_url } from '@/utils/mall/mall'
import { buyerOrderApi, cloudStockOrderApi, type BoughtGoods, type BuyerOrder } from './api'

/** Goods that were taken from a cloud stock have neither price nor specification. */
async function loadDeduction(id: string, order_id: string): Promise<BuyerOrder> {
  const { user, order, goods = [] } = await cloudStockOrderApi.deduction({ id, order_id })
  return {
    user,
    order,
    product: goods.map((line, place) => ({
      id: line.id ?? line.goods_id ?? place,
      pic_url: line.cover_pic,
      goods_name: line.goods_name,
      num: line.num,
    })),
  }
}

/** What a link means: the order behind a commission, or with `order_id` what it took from a cloud stock. */
export function loadBuyerOrder(query: { order_no: string; type: number; id: string; order_id: string }) {
  const { order_no, type, id, order_id } = query
  return order_id ? loadDeduction(id, order_id) : buyerOrderApi.detail({ order_no, type })
}

export const boughtLine = ({ goods_name, num, price, ...goods }: BoughtGoods): OrderLine => ({
  goods_name,
  num,
  price,
  pic_url: goods.pic_url || static_img_url('diy/default_img.png'),
  attr: `商品规格：${goods.goods_attr_name || '默认'}`,
})

/** The first eleven digits in a row without their middle: 138****0001. */
export const maskPhone = (number = '') => number.replace(/(\d{3})\d{4}(\d{4})/, '$1****$2')
