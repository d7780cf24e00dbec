import { moneyText, type Amount } from '@/utils/values/money'
import type { StarGoods } from './api'

/** The add-on counts in yuan, whatever the mall's currency. */
export const yuan = '¥ '
export const starMoney = (amount: Amount = 0) => moneyText(amount, yuan)

export const goodsLine = ({ pic_url, goods_name, goods_price }: StarGoods) => ({
  pic_url,
  goods_name,
  price: starMoney(goods_price),
})
