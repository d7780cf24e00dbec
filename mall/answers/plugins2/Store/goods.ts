import {
  storeGoodsApi,
  type GoodsCategory,
  type GoodsForm,
  type StoreAdminGoodsRow,
} from '@/routes/plugins2/Store/admin/goodsApi'
import { answer, refuse, slice, type Mall, type Visit } from '../../../engine'
import { priceText, readCents } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { catalogue, newGoods, type Goods } from '../../../stock/goods/goods'
import { staff } from '../../../stock/people/staff'
import { sumOf } from '../../../stock/people/teamOrders'
import { stores, type Store } from '../../../stock/shops/stores'

const asStaff = { staff: 'store' } as const
sample('/plugins2/Store/admin/goodsList', {}, asStaff)
sample('/plugins2/Store/admin/editGoods', {}, asStaff)
sample('/plugins2/Store/admin/editGoods', { id: 1 }, asStaff)

/** A goods as its store keeps it. The mall looks at each change first, and shoppers see it only after that. */
interface ShelfGoods {
  goods: Goods
  isVirtual: number
  cost: string
  /** What the mall has yet to look at. */
  waiting?: Partial<GoodsForm>
  isOnSale: boolean
  isRecommended: boolean
}

const upwards = (id: number): number[] => (id > 0 ? [...upwards(Math.floor(id / 100)), id] : [])

function formOf({ goods, isVirtual, cost, waiting }: ShelfGoods): GoodsForm {
  const { id, name, categoryId, price, listPrice, gallery, skus } = goods
  return {
    id,
    goods_name: name,
    is_virtual: isVirtual,
    cats: upwards(categoryId),
    price: priceText(price),
    original_price: priceText(listPrice),
    cost_price: cost,
    stock: String(sumOf(skus, ({ stock }) => stock)),
    cover_pic: gallery[0],
    bannar_pic: [...gallery],
    ...waiting,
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
      goods,
      isVirtual: 0,
      cost: priceText(Math.round(goods.price * 0.6)),
      isOnSale: true,
      isRecommended: index % 4 === 0,
    }))
  }

  search(keyword: string) {
    return this.all.filter((one) => formOf(one).goods_name.includes(keyword))
  }

  find(id: number | string) {
    return this.all.find(({ goods }) => goods.id === Number(id)) ?? refuse('商品不存在')
  }

  putOnSale(one: ShelfGoods, isOnSale: boolean) {
    if (one.waiting) refuse('商品尚未通过审核')
    one.isOnSale = isOnSale
    this.showToShoppers(one)
  }

  private showToShoppers({ goods, isOnSale, waiting }: ShelfGoods) {
    const others = this.store.goods.filter((other) => other !== goods)
    this.store.goods = isOnSale && !waiting ? [goods, ...others] : others
  }

  /** What isn't sent stays. */
  save({ id, ...form }: Partial<GoodsForm> & { id: number }) {
    if (form.goods_name?.trim() === '') refuse('请输入商品名称')
    const one = id ? this.find(id) : this.add()
    const waiting = { ...one.waiting, ...form }
    Object.assign(one, { waiting, isRecommended: false })
    this.showToShoppers(one)
    this.mall.review(() => {
      // It may have been changed once more.
      if (one.waiting === waiting) this.approve(one)
    })
  }

  private add(): ShelfGoods {
    const goods = newGoods(this.mall.nextId())
    const one = { goods, isVirtual: 0, cost: '', isOnSale: true, isRecommended: false }
    this.all.unshift(one)
    return one
  }

  private approve(one: ShelfGoods) {
    const { goods, waiting } = one
    const form = formOf(one)
    const price = readCents(form.price)
    const [first, ...others] = goods.skus
    for (const sku of goods.skus) sku.price += price - goods.price
    if (first && waiting?.stock !== undefined) {
      const rest = Number(form.stock) - sumOf(others, ({ stock }) => stock)
      if (rest < 0) for (const sku of others) sku.stock = 0
      first.stock = rest < 0 ? Number(form.stock) : rest
    }
    Object.assign(goods, {
      name: form.goods_name,
      categoryId: form.cats.at(-1) ?? 0,
      price,
      listPrice: readCents(form.original_price || '0'),
      gallery: [form.cover_pic, ...form.bannar_pic.filter((picture) => picture !== form.cover_pic)],
    })
    Object.assign(one, { isVirtual: form.is_virtual, cost: form.cost_price, waiting: undefined })
    const { all } = this.mall.of(catalogue)
    if (!all.includes(goods)) all.push(goods)
    this.showToShoppers(one)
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

function statusText({ waiting, isOnSale }: ShelfGoods) {
  if (waiting) return '待审核'
  return isOnSale ? '销售中' : '已下架'
}

function row(one: ShelfGoods): StoreAdminGoodsRow {
  const { id, goods_name, cover_pic, price, original_price, stock } = formOf(one)
  return {
    id,
    goods_name,
    cover_pic,
    price,
    original_price,
    stock: Number(stock),
    sales_num: one.goods.sold,
    status_text: statusText(one),
    is_on_sale: one.isOnSale ? 1 : 0,
    check_status: one.waiting ? 0 : 1,
    is_recommend: one.isRecommended ? 1 : 0,
  }
}

answer(storeGoodsApi.list, ({ keyword = '', ...page }, visit) =>
  paged(ownShelf(visit).search(keyword).map(row), page),
)
answer(storeGoodsApi.recommend, ({ id, is_recommend }, visit) => {
  ownShelf(visit).find(id).isRecommended = is_recommend === 1
  return null
})
answer(storeGoodsApi.putOnSale, ({ id, is_on_sale }, visit) => {
  const shelf = ownShelf(visit)
  shelf.putOnSale(shelf.find(id), is_on_sale === 1)
  return null
})
answer(storeGoodsApi.detail, ({ id }, visit) => formOf(ownShelf(visit).find(id)))
answer(storeGoodsApi.save, (form, visit) => {
  ownShelf(visit).save(form)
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
