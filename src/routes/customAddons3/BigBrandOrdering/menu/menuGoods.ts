import { keepDecimal } from '@/utils/values/money'
import type { MenuEntry, MenuGoods } from './api'

/** A goods as both pages show it, whatever its chain calls things. */
export interface BrandGoods {
  id: number | string
  name: string
  image: string
  /** "12.50" */
  price: string
  initialPrice?: MenuGoods['initialPrice']
  skuCode: string
  skuName: string
  have_sku?: number
  /** There are options to choose from. */
  needSpec: boolean
}

const firstSet = <Value>(...values: (Value | undefined)[]) =>
  values.find((value) => value !== undefined && value !== null && value !== '')

const shared = (goods: MenuGoods) => ({
  initialPrice: goods.initialPrice,
  skuCode: firstSet(goods.skuCode, goods.defaultSkuId) ?? '',
  skuName: goods.skuName ?? '',
  have_sku: goods.have_sku,
  needSpec: goods.hasCustomization === 1 || goods.have_sku === 1 || Boolean(goods.skuAttributeReList?.length),
})

const ofMenu = (goods: MenuGoods): BrandGoods => ({
  ...shared(goods),
  id: firstSet(goods.productId, goods.goods_id, goods.linkId, goods.id) ?? '',
  name: firstSet(goods.name, goods.title, goods.nameCn) ?? '',
  price: keepDecimal(firstSet(goods.goods_price, goods.price, goods.amount)),
  image:
    firstSet(goods.img, goods.defaultPicUrl, goods.defaultSquarePicUrl, goods.imageUrl, goods.defaultImage) ??
    '',
})

export const ofSearch = (goods: MenuGoods): BrandGoods => ({
  ...shared(goods),
  id: firstSet(goods.id, goods.goods_id, goods.productCode) ?? '',
  name: firstSet(goods.name, goods.title, goods.productName) ?? '',
  price: keepDecimal(firstSet(goods.goods_price, goods.price)),
  image: firstSet(goods.image, goods.img, goods.productImage) ?? '',
})

/** The categories with their goods; those whose sub-menus are all empty are left out. */
export const menuCategories = (menu: readonly MenuEntry[] = []) =>
  menu.flatMap(({ subMenu, items, ...entry }) => {
    const goods = subMenu ? subMenu.flatMap((part) => part.items ?? []) : (items ?? [])
    if (subMenu && !goods.length) return []
    const name = firstSet(entry.name, entry.categoryName, entry.topName) ?? '未分类'
    return { name, goods: goods.map(ofMenu) }
  })

/** Whether a tap opens its options; else it goes straight into the cart. */
export const opensOptions = (brand: string, { have_sku }: BrandGoods) =>
  have_sku !== 0 || ['cot', 'nx'].includes(brand)
