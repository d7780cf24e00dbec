import {
  storeGoodsApi,
  type GoodsCategory,
  type GoodsForm,
  type StoreAdminGoodsRow,
} from '@/routes/plugins2/Store/admin/goodsApi'
import { answer, refuse, slice, type Mall, type Visit } from '../../../engine'
import { priceText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { catalogue, type Goods } from '../../../stock/goods/goods'
import { staff } from '../../../stock/people/staff'
import { stores, type Store } from '../../../stock/shops/stores'

const asStaff = { staff: 'store' } as const
sample('/plugins2/Store/admin/goodsList', {}, asStaff)
sample('/plugins2/Store/admin/editGoods', {}, asStaff)
sample('/plugins2/Store/admin/editGoods', { id: 1 }, asStaff)

/** A goods as its store keeps it. The mall looks at each change first, and shoppers see it only after that. */
interface ShelfGoods {
  form: GoodsForm
  sold: number
  isApproved: boolean
  isOnSale: boolean
  isRecommended: boolean
}

const upwards = (id: number): number[] => (id > 0 ? [...upwards(Math.floor(id / 100)), id] : [])

function formOf({ id, name, categoryId, price, listPrice, gallery, skus }: Goods): GoodsForm {
  return {
    id,
    goods_name: name,
    is_virtual: 0,
    cats: upwards(categoryId),
    price: priceText(price),
    original_price: priceText(listPrice),
    cost_price: priceText(Math.round(price * 0.6)),
    stock: String(skus.reduce((sum, { stock }) => sum + stock, 0)),
    cover_pic: gallery[0],
    bannar_pic: [...gallery],
  }
}

/** What one store sells, has sold or wants to sell. */
class Shelf {
  private readonly all: ShelfGoods[]

  constructor(
    private readonly store: Store,
    private readonly mall: Mall,
  ) {
    this.all = store.goods.map((goods, index) => ({
      form: formOf(goods),
      sold: goods.sold,
      isApproved: true,
      isOnSale: true,
      isRecommended: index % 4 === 0,
    }))
  }

  search(keyword: string) {
    return this.all.filter(({ form }) => form.goods_name.includes(keyword))
  }

  find(id: number | string) {
    return this.all.find(({ form }) => form.id === Number(id)) ?? refuse('商品不存在')
  }

  putOnSale(goods: ShelfGoods, isOnSale: boolean) {
    if (!goods.isApproved) refuse('商品尚未通过审核')
    goods.isOnSale = isOnSale
    this.showToShoppers(goods, isOnSale)
  }

  private showToShoppers({ form }: ShelfGoods, isShown: boolean) {
    const others = this.store.goods.filter(({ id }) => id !== form.id)
    this.store.goods = isShown ? [this.mall.of(catalogue).find(form.id), ...others] : others
  }

  save(form: GoodsForm) {
    if (!form.goods_name.trim()) refuse('请输入商品名称')
    if (!form.id) {
      const id = this.mall.nextId()
      this.all.unshift({
        form: { ...form, id },
        sold: 0,
        isApproved: false,
        isOnSale: false,
        isRecommended: false,
      })
      return
    }
    const goods = this.find(form.id)
    this.showToShoppers(goods, false)
    Object.assign(goods, { form, isApproved: false, isOnSale: false, isRecommended: false })
  }
}

const shelves = slice(() => new Map<number, Shelf>())

/** That of the store whose staff call. */
function ownShelf(visit: Visit) {
  const { id: storeId } = staff.store.caller(visit)
  const known = visit.of(shelves)
  const store = visit.of(stores).find(({ id }) => id === storeId) ?? refuse('门店不存在')
  const shelf = known.get(storeId) ?? new Shelf(store, visit.mall)
  known.set(storeId, shelf)
  return shelf
}

function statusText({ isApproved, isOnSale }: ShelfGoods) {
  if (!isApproved) return '待审核'
  return isOnSale ? '销售中' : '已下架'
}

function row(goods: ShelfGoods): StoreAdminGoodsRow {
  const { id, goods_name, cover_pic, price, original_price, stock } = goods.form
  return {
    id,
    goods_name,
    cover_pic,
    price,
    original_price,
    stock: Number(stock),
    sales_num: goods.sold,
    status_text: statusText(goods),
    is_on_sale: goods.isOnSale ? 1 : 0,
    check_status: goods.isApproved ? 1 : 0,
    is_recommend: goods.isRecommended ? 1 : 0,
  }
}

answer(storeGoodsApi.list, ({ keyword = '', ...page }, visit) =>
  paged(ownShelf(visit).search(keyword).map(row), page),
)
answer(storeGoodsApi.recommend, ({ id, is_recommend }, visit) => {
  const goods = ownShelf(visit).find(id)
  goods.isRecommended = is_recommend === 1
  return row(goods)
})
answer(storeGoodsApi.putOnSale, ({ id, is_on_sale }, visit) => {
  const shelf = ownShelf(visit)
  const goods = shelf.find(id)
  shelf.putOnSale(goods, is_on_sale === 1)
  return row(goods)
})
answer(storeGoodsApi.detail, ({ id }, visit) => ownShelf(visit).find(id).form)
answer(storeGoodsApi.save, (form, visit) => {
  const shelf = ownShelf(visit)
  // What isn't sent stays.
  shelf.save({ ...(form.id && shelf.find(form.id).form), ...form } as GoodsForm)
  visit.msg = '已提交，审核后上架'
  return null
})

answer(storeGoodsApi.categories, (_, visit) => {
  const { categories } = visit.of(catalogue)
  const below = (parentId: number): GoodsCategory[] =>
    categories
      .filter(({ parent_id }) => parent_id === parentId)
      .map(({ id, name }) => {
        const children = below(id)
        return { id, name, ...(children.length && { children }) }
      })
  return below(0)
})
