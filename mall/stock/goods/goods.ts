import type { AttrGroup, GoodsCategory, GoodsComment, GoodsSort } from '@/utils/api/records/goods'
import { aiTests, firstAiTest } from './aiTests'
import { cakes, firstCake } from './cakes'
import { clinicDrugs, firstClinicDrug } from './clinicDrugs'
import { seedComments } from './comments'
import { courseBundles, firstCourseBundle } from './courseBundles'
import { datingPacks, firstDatingPack } from './datingPacks'
import { refuse, slice } from '../../engine'
import { demoPeople } from '../people/people'
import type { ToneName } from '../pictures/names'
import { firstMedicine, medicines } from './medicines'
import { categoryNames, products, type Product } from './products'
import { firstO2oGoods, o2oGoods } from './o2oGoods'
import { firstPurifier, purifiers } from './purifiers'
import { firstService, services, type ServiceTerms } from './services'
import { boxes, firstBox, firstWine, wines } from './wines'
import { SeededRandom } from '../../engine/random'

/** One combination of specification values; carts and orders name its `id` as `attr_id`. */
export interface Sku {
  id: number
  signId: string
  /** "雾蓝 M"; empty for a goods with one specification only. */
  label: string
  /** In cents. */
  price: number
  stock: number
  picture: string
}

export interface Goods extends Omit<Product, 'category' | 'price' | 'listPrice'> {
  id: number
  categoryId: number
  /** The lowest price, in cents. */
  price: number
  /** In cents; 0 when there was no other price before. */
  listPrice: number
  /** The first is the cover. */
  gallery: [string, ...string[]]
  groups: AttrGroup[]
  skus: Sku[]
  /** Newest first. */
  comments: GoodsComment[]
  /** The member whose it is: the members' market alone shows it. */
  sellerId?: number
  /** It is done for people, at a time that they book: its categories and stores alone show it. */
  service?: ServiceTerms
  /** An add-on sells it in a shop of its own: the mall's lists don't have it. */
  isApart?: true
  /** A kind of sale of its own, wherever it is found. */
  source?: 'Zentaro'
  /** The client build whose stores sell it. */
  build?: 'dravik'
}

interface Choice {
  name: string
  values: { id: number; name: string; extra: number; tone?: ToneName }[]
}

function choicesOf(goodsId: number, { colours = {}, coloursMean = '颜色', choices = {} }: Product): Choice[] {
  const named = [
    { name: coloursMean, values: Object.entries(colours).map(([name, tone]) => ({ name, tone, extra: 0 })) },
    ...Object.entries(choices).map(([name, values]) => ({
      name,
      values: Object.entries(values).map(([value, yuan]) => ({ name: value, extra: yuan * 100 })),
    })),
  ]
  return named
    .filter(({ values }) => values.length)
    .map(({ name, values }, at) => ({
      name,
      values: values.map((value, index) => ({ ...value, id: goodsId * 1000 + at * 100 + index + 1 })),
    }))
}

/** Every way to take one value of each choice; one empty way without any. */
function combinations(choices: readonly Choice[]) {
  return choices.reduce<Choice['values'][]>(
    (ways, { values }) => ways.flatMap((way) => values.map((value) => [...way, value])),
    [[]],
  )
}

function toGoods(product: Product, id: number, categoryId: number, now: number): Goods {
  const { shape, tone, state, sold } = product
  const random = new SeededRandom(id)
  const picture = (ofTone: ToneName, view = '') => `/static/goods/${shape}-${ofTone}${view}.svg`
  const price = Math.round(product.price * 100)
  const choices = choicesOf(id, product)
  const skus = combinations(choices).map((values, index) => ({
    id: id * 100 + index + 1,
    signId: values.map((value) => value.id).join(':'),
    label: values.map((value) => value.name).join(' '),
    price: values.reduce((sum, { extra }) => sum + extra, price),
    // Now and then one combination of a popular goods has run out.
    stock: state === 'sold out' || (index > 0 && random.between(0, 9) === 0) ? 0 : random.between(12, 260),
    picture: picture(values.find((value) => value.tone)?.tone ?? tone),
  }))
  return {
    ...product,
    id,
    categoryId,
    price: Math.min(...skus.map((sku) => sku.price)),
    listPrice: Math.round((product.listPrice ?? 0) * 100),
    gallery: [picture(tone), picture(tone, '-scene'), picture(tone, '-close')],
    groups: choices.map(({ name, values }) => ({
      // One alone needs no name.
      ...(choices.length > 1 && { attr_group_name: name }),
      attr_list: values.map((value) => ({ attr_id: value.id, attr_name: value.name })),
    })),
    skus,
    comments: seedComments(id, Math.min(28, Math.floor(sold / 150)), [picture(tone, '-scene')], now),
  }
}

/** One that somebody else than the mall puts up, with nothing said of it yet. */
export const newGoods = (id: number): Goods => ({
  id,
  name: '',
  subtitle: '',
  shape: 'tote',
  tone: 'sand',
  sold: 0,
  story: ['', ''],
  categoryId: 0,
  price: 0,
  listPrice: 0,
  gallery: [''],
  groups: [],
  skus: [{ id: id * 100 + 1, signId: '', label: '', price: 0, stock: 0, picture: '' }],
  comments: [],
})

/** A category's id begins with that of the one above it: 1, 102, 10203. */
function parentOf(categoryId: number) {
  return Math.floor(categoryId / 100)
}

/** Whether a category is another one or lies below it; all lie below 0. */
export function isInCategory(id: number, wanted: number): boolean {
  return id === wanted || (id > 0 && isInCategory(parentOf(id), wanted))
}

function readCategories() {
  const found: GoodsCategory[] = []
  const add = (name: string, parent_id: number) => {
    const place = found.filter((category) => category.parent_id === parent_id).length + 1
    found.push({ id: parent_id * 100 + place, name, parent_id, pic: '' })
    return parent_id * 100 + place
  }
  let top = 0
  for (const line of categoryNames.trim().split('\n')) {
    const [name = '', ...leaves] = line.trim().split(' ')
    const id = add(name, line.startsWith(' ') ? top : 0)
    if (!line.startsWith(' ')) top = id
    for (const leaf of leaves) add(leaf, id)
  }
  return found
}

/** The first-level category that a goods belongs to. */
export const shelfOf = ({ categoryId }: Pick<Goods, 'categoryId'>) => parentOf(parentOf(categoryId))

/** One goods of each first-level category in turn: the first page of everything shows the whole shop. */
function mixed(goods: Goods[]) {
  const placeOf = (one: Goods) => goods.filter((other) => shelfOf(other) === shelfOf(one)).indexOf(one)
  return goods.toSorted((a, b) => placeOf(a) - placeOf(b))
}

export interface GoodsSearch {
  keyword?: string
  /** 0: all. */
  categoryId?: number
  sort?: GoodsSort
  cheapestFirst?: boolean
}

export interface GoodsLine {
  goodsId: number
  /** 0: the first specification. */
  attrId: number
  count: number
}

/** What the shop sells, what is left of it, and what people say of it. */
export class Catalogue {
  readonly categories = readCategories()
  readonly all: Goods[]
  private readonly favourites = new Map<number, number[]>()

  constructor(now: number) {
    const shelve = (product: Product, id: number) => {
      const category = this.categories.find(
        ({ id: one, name }) => name === product.category && parentOf(one) > 9,
      )
      return toGoods(product, id, category?.id ?? 0, now)
    }
    const apart = (shelf: readonly Product[], firstId: number) =>
      shelf.map((product, index) => ({ ...shelve(product, firstId + index), isApart: true as const }))
    this.all = [
      ...mixed(products.map((product, index) => shelve(product, index + 1))),
      ...services.map((service, index) => shelve(service, firstService + index)),
      ...apart(wines, firstWine),
      ...apart(boxes, firstBox),
      ...apart(cakes, firstCake),
      ...apart(courseBundles, firstCourseBundle),
      ...apart(datingPacks, firstDatingPack),
      ...apart(medicines, firstMedicine),
      ...apart(clinicDrugs, firstClinicDrug).map((goods) => ({ ...goods, source: 'Zentaro' as const })),
      ...apart(aiTests, firstAiTest),
      ...apart(purifiers, firstPurifier),
      ...apart(o2oGoods, firstO2oGoods).map((goods) => ({ ...goods, build: 'dravik' as const })),
    ]
    for (const category of this.categories) {
      const [shown] = this.search({ categoryId: category.id })
      if (shown) category.pic = `/static/category/${shown.shape}-${shown.tone}.svg`
    }
  }

  /** The categories below one, each with its own; the whole tree below 0. */
  categoryTree(parentId: number): GoodsCategory[] {
    const found = this.categories.filter(({ parent_id }) => parent_id === parentId)
    return found.map((category) => ({ ...category, child: this.categoryTree(category.id) }))
  }

  /** Also goods that are off sale: old orders and shared links lead to them. */
  find(id: number | string) {
    return this.all.find((goods) => goods.id === Number(id)) ?? refuse('商品不存在')
  }

  /** The first specification without an `attrId`. */
  sku(goodsId: number | string, attrId: number | string = 0) {
    const { skus } = this.find(goodsId)
    return skus.find(({ id }) => id === Number(attrId) || !Number(attrId)) ?? refuse('商品规格不存在')
  }

  /** The goods that a specification belongs to: some orders name nothing else. */
  ofSku(attrId: number | string | undefined) {
    const isAsked = ({ id }: Sku) => id === Number(attrId)
    return this.all.find(({ skus }) => skus.some(isAsked)) ?? refuse('商品规格不存在')
  }

  /** What is on sale, in the shop's own order unless another is asked for. */
  search({ keyword = '', categoryId = 0, sort = 'all', cheapestFirst = true }: GoodsSearch) {
    // People look for "杯子", goods are called "马克杯".
    const words = keyword
      .trim()
      .toLowerCase()
      .split(/\s+/)
      .map((word) => word.replace(/(?<=.)子$/, ''))
    const found = this.all.filter((goods) => {
      const text = `${goods.name} ${goods.subtitle} ${this.categoryName(goods.categoryId)}`.toLowerCase()
      return (
        goods.state !== 'off sale' &&
        !goods.sellerId &&
        !goods.isApart &&
        (!goods.service || categoryId > 0) &&
        isInCategory(goods.categoryId, categoryId) &&
        words.every((word) => text.includes(word))
      )
    })
    const orders = {
      all: () => 0,
      new: (a: Goods, b: Goods) => b.id - a.id,
      sales: (a: Goods, b: Goods) => b.sold - a.sold,
      price: (a: Goods, b: Goods) => (cheapestFirst ? a.price - b.price : b.price - a.price),
    }
    return found.sort(orders[sort])
  }

  private categoryName(id: number): string {
    const own = this.categories.find((category) => category.id === id)
    return own ? `${this.categoryName(own.parent_id)} ${own.name}` : ''
  }

  /** Takes the lines of an order off the shelf, all of them or, with a refusal, none. */
  take(lines: readonly GoodsLine[]) {
    const taken: GoodsLine[] = []
    try {
      for (const line of lines) {
        this.takeLine(line)
        taken.push(line)
      }
    } catch (refusal) {
      this.putBack(taken)
      throw refusal
    }
  }

  /** An order was cancelled or sent back. */
  putBack(lines: readonly GoodsLine[]) {
    for (const { goodsId, attrId, count } of lines) {
      this.sku(goodsId, attrId).stock += count
      this.find(goodsId).sold -= count
    }
  }

  private takeLine({ goodsId, attrId, count }: GoodsLine) {
    const goods = this.find(goodsId)
    const sku = this.sku(goodsId, attrId)
    if (goods.state === 'off sale') refuse(`${goods.name}已下架`)
    if (goods.limit && count > goods.limit) refuse(`${goods.name}每人限购${goods.limit}件`)
    if (!(count >= 1) || count > sku.stock) refuse(`${goods.name}库存不足`)
    sku.stock -= count
    goods.sold += count
  }

  /** Where a buyer finds what nothing is sent of; empty when a parcel brings any of it. */
  foundAt(lines: readonly Pick<GoodsLine, 'goodsId'>[]) {
    const pages = lines.map(({ goodsId }) => this.find(goodsId).foundAt)
    return pages.every(Boolean) ? pages[0] : undefined
  }

  favouritesOf(userId: number) {
    return (this.favourites.get(userId) ?? []).map((id) => this.find(id))
  }

  setFavourite(userId: number, goodsId: number | string, isFavourite: boolean) {
    const { id } = this.find(goodsId)
    const others = (this.favourites.get(userId) ?? []).filter((other) => other !== id)
    this.favourites.set(userId, isFavourite ? [id, ...others] : others)
  }
}

export const catalogue = slice((mall) => {
  const shop = new Catalogue(mall.now())
  for (const goodsId of [14, 5, 22]) shop.setFavourite(demoPeople.shopper.user_id, goodsId, true)
  return shop
})
