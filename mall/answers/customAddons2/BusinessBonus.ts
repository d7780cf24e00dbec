/*
 * Prepares the sample upgrade shop page with two goods taken from the product list. They travel in
 * the page's query as JSON text, already in the shape of the page's own item type.
 */
import type { UpgradeGoodsItem } from '@/routes/customAddons2/BusinessBonus/upgradeGoods'
import { sample } from '../../engine/samples'
import { products } from '../../stock/goods/products'
import { staffedStore } from '../../stock/shops/stores'

/** Tea and a pot, which the first store sells. Products are numbered from 1. */
const goods = [3, 7].flatMap((id, index): UpgradeGoodsItem[] => {
  const product = products[id - 1]
  // An empty array makes flatMap skip a product that does not exist; the other keeps its
  // goods_style, which comes from the position in the list of ids.
  if (!product) return []
  const { name, shape, tone, price } = product
  return [
    {
      id,
      store_id: staffedStore,
      goods_style: 1 + index,
      goods_name: name,
      cover_pic: `/static/goods/${shape}-${tone}.svg`,
      price: price.toFixed(2),
    },
  ]
})
sample('/customAddons2/BusinessBonus/shopList', {
  upgrade_type: 2,
  upgrade_method: 2,
  level: 5,
  goods_list: JSON.stringify(goods),
})
