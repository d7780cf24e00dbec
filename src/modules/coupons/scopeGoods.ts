import { static_img_url } from '@/utils/mall/mall'
import type { ScopeGoodsRow } from './api'

/** A goods that a coupon counts for, as a card. */
export function scopeGoodsCard({ goods_name, cover_pic, price, original_price }: ScopeGoodsRow) {
  return {
    title: goods_name,
    picture: cover_pic || static_img_url('addons/Mch/nostoreimg.png'),
    price,
    listPrice: Number(original_price) ? original_price : undefined,
  }
}
