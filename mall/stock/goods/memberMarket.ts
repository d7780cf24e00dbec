/*
 * Runs a market where members offer goods, bid for them and order them. A release makes a
 * `MemberGoods` for the market's list and, inside it, a `Goods` that joins the catalogue, where
 * orders find its price and stock. The `sellerId` on that `Goods` keeps it out of the mall's own
 * search. Accepting a bid adds a specification at the price offered. The constructor seeds goods
 * first, because the orders and bids after them refer to those goods by number.
 */
import { type GoodsRelease, ListKind } from '@/routes/plugins2/MiniMall/api'
import { refuse, slice, type Mall } from '../../engine'
import { dayMs, priceText, readCents } from '../../engine/format'
import { addresses } from '../people/addresses'
import { seedComments } from './comments'
import { catalogue, newGoods, type Goods } from './goods'
import { orders, type Order } from '../orders/orders'
import { demoPeople, people, type Person } from '../people/people'
import type { ShapeName, ToneName } from '../pictures/names'
import { districtIn } from '../regions'

/** What a member has to share, to show or to sell. */
export interface MemberGoods extends GoodsRelease {
  /**
   * Also on `goods`, where `sellerOf` and the catalogue read it; `release` sets both when it makes
   * the goods and leaves both alone on an edit.
   */
  sellerId: number
  /** As orders know it. */
  goods: Goods
  /**
   * In milliseconds; an edit or putting it on sale renews it.
   */
  releasedAt: number
  followers: Set<number>
}

/** An offer for shared goods. One that was accepted is ordered under a specification of its own. */
export interface Bid {
  id: number
  goods: MemberGoods
  bidderId: number
  cents: number
  at: number
  /**
   * Set once accepted, as `isRefused` is once refused; a bid with neither still waits for its
   * answer.
   */
  attrId?: number
  isRefused?: boolean
}

const { shopper, promoter } = demoPeople

/**
 * The position decides the id: the first is 901, the lamp 903, the last 907. `seedOrders` and
 * `seedBids` use these numbers, so new things belong at the end.
 */
const things: {
  name: string
  shape: ShapeName
  tone: ToneName
  /**
   * In yuan, unlike the cents of `Goods`; `seedGoods` converts it.
   */
  price: number
  place?: string
  seller?: { user_id: number }
  /**
   * Overrides the defaults of `seedGoods`: shared, for sale, type 1.
   */
  kind?: Partial<Pick<GoodsRelease, 'status' | 'is_sale' | 'goods_type'>>
  detail: string
}[] = [
  {
    name: '外婆的青花小碗',
    shape: 'bowl',
    tone: 'mist',
    price: 120,
    place: '浙江省杭州市西湖区',
    detail: '外婆用了三十年的小碗，想分享给懂它的人。',
  },
  {
    name: '手写祝福卡（电子版）',
    shape: 'notebook',
    tone: 'rose',
    price: 9.9,
    kind: { is_sale: 0, goods_type: 2 },
    detail: '每天一句祝福，愿你平安喜乐。',
  },
  {
    name: '露营灯 九成新',
    shape: 'lamp',
    tone: 'amber',
    price: 68,
    place: '江苏省苏州市姑苏区',
    kind: { status: ListKind.shopping },
    detail: '只用过两次，电池续航正常，配件齐全。',
  },
  {
    name: '自家种的多肉 三盆',
    shape: 'plant',
    tone: 'jade',
    price: 25,
    place: '浙江省杭州市余杭区',
    kind: { status: ListKind.shopping },
    detail: '阳台养了一年，带盆一起走，适合新手。',
  },
  {
    name: '旧物改造计划',
    shape: 'tote',
    tone: 'sand',
    price: 0,
    kind: { status: ListKind.form },
    detail: '告诉我们你怎样让旧物重新有用，填表就有奖励。',
  },
  {
    name: '读过的设计书 五本',
    shape: 'notebook',
    tone: 'ink',
    price: 88,
    place: '浙江省杭州市西湖区',
    seller: shopper,
    kind: { status: ListKind.shopping },
    detail: '书页干净，没有笔记，一起带走。',
  },
  {
    name: '第一次做的陶杯',
    shape: 'mug',
    tone: 'clay',
    price: 60,
    place: '浙江省杭州市西湖区',
    seller: shopper,
    detail: '陶艺课的第一件作品，歪歪扭扭但很可爱。',
  },
]

/** The same at each start: links and samples lead to them. */
const firstGoodsId = 901
/**
 * The six seeded orders get 951 to 956.
 */
const firstOrderId = 951

/** What members share, show and sell to each other. */
export class MemberMarket {
  /** Newest first. */
  readonly all: MemberGoods[] = []
  readonly bids: Bid[] = []

  constructor(private readonly mall: Mall) {
    things.forEach((thing, index) => this.seedGoods(thing, firstGoodsId + index))
    this.seedOrders()
    this.seedBids()
  }

  find(id: number | string) {
    return this.all.find((one) => one.id === Number(id)) ?? refuse('商品不存在')
  }

  /** A goods of this person: nobody else's can be changed. */
  own(person: Person, id: number | string) {
    const found = this.find(id)
    return found.sellerId === person.user_id ? found : refuse('商品不存在')
  }

  /** What is on the shelf, that of the caller's town first. */
  search({ keyword = '', city = '' }: { keyword?: string; city?: string }) {
    // An empty keyword matches every name.
    const found = this.all.filter(
      ({ goods, goods_name }) => goods.state !== 'off sale' && goods_name.includes(keyword.trim()),
    )
    // Sorting is stable, so within the near ones and the others the order of `all` remains;
    // without a city nothing moves.
    const isNear = ({ region }: MemberGoods) => Number(Boolean(city) && region?.city === city)
    return found.toSorted((a, b) => isNear(b) - isNear(a))
  }

  /**
   * Makes a goods or edits a known one. The checks come before any change, so a refusal leaves
   * everything as it was. An id that is given but unknown is kept, which is how seeding gets its
   * fixed numbers; an empty one is replaced by the next free id.
   */
  release(sellerId: number, release: GoodsRelease) {
    const cents = readCents(release.price)
    const stock = Number(release.stock)
    const [cover = refuse('请上传商品图片')] = release.pictures
    if (!release.goods_name.trim()) refuse('请输入商品名称')
    // Written as a negation so that NaN is refused too.
    if (!(cents >= 0) || !Number.isInteger(stock) || stock < 0) refuse('价格或数量不正确')
    const known = this.all.find(({ id }) => id === release.id)
    const id = release.id || this.mall.nextId()
    // An edit keeps the same object, since the catalogue holds it as well.
    const goods = known?.goods ?? { ...newGoods(id), sellerId }
    const [sku] = goods.skus
    Object.assign(goods, {
      name: release.goods_name.trim(),
      price: cents,
      gallery: release.pictures,
    })
    // Touches the first specification alone: those made for accepted bids keep their agreed price.
    if (sku) Object.assign(sku, { price: cents, stock, picture: cover })
    const told = { ...release, id, goods_name: goods.name, releasedAt: this.mall.now() }
    // Changed in place, so bids that point to it see the edit, and its followers stay.
    if (known) return Object.assign(known, told)
    const made: MemberGoods = { ...told, sellerId, goods, followers: new Set() }
    this.mall.of(catalogue).all.push(goods)
    this.all.unshift(made)
    return made
  }

  putOnSale(one: MemberGoods, isOnSale: boolean) {
    one.goods.state = isOnSale ? undefined : 'off sale'
    if (isOnSale) one.releasedAt = this.mall.now()
  }

  // --- bids ---

  bid(bidderId: number, goodsId: number | string, cents: number) {
    const goods = this.find(goodsId)
    if (goods.sellerId === bidderId) refuse('不能给自己的商品出价')
    if (goods.status !== ListKind.shared || goods.is_sale !== 1) refuse('该商品不接受出价')
    if (!(cents > 0)) refuse('请输入正确的出价')
    const bid: Bid = { id: this.mall.nextId(), goods, bidderId, cents, at: this.mall.now() }
    this.bids.unshift(bid)
    return bid
  }

  /**
   * Settles a bid once; a second acceptance would put aside another piece.
   */
  answer(bid: Bid, isAccepted: boolean) {
    if (bid.attrId || bid.isRefused) refuse('该出价已处理')
    if (!isAccepted) {
      bid.isRefused = true
      return
    }
    const { skus, gallery } = bid.goods.goods
    const [first] = skus
    if (!first?.stock) refuse('商品已没有库存')
    // Put aside for who has offered it.
    first.stock -= 1
    // Continues the catalogue's numbering: goods 901 has 90101, so its first accepted bid becomes
    // 90102.
    bid.attrId = bid.goods.id * 100 + skus.length + 1
    const label = `出价￥${priceText(bid.cents)}`
    // One piece moves from the first specification to this one, so 6 in stock become 5 and 1, and
    // the total stays the same.
    skus.push({
      id: bid.attrId,
      signId: String(bid.attrId),
      label,
      price: bid.cents,
      stock: 1,
      picture: gallery[0],
    })
  }

  // --- orders ---

  /** What others have bought of this person. */
  soldBy(userId: number) {
    const isTheirs = (order: Order) => order.marketingType === 'MiniMall' && this.sellerOf(order) === userId
    return this.mall.of(orders).all.filter(isTheirs)
  }

  sellerOf({ price }: Pick<Order, 'price'>) {
    // The first line decides for the whole order; one without lines has no seller.
    const [line] = price.lines
    return line && this.mall.of(catalogue).find(line.goodsId).sellerId
  }

  // --- how it begins ---

  private seedGoods(
    { name, shape, tone, price, place = '', seller = promoter, kind, detail }: (typeof things)[number],
    id: number,
  ) {
    const picture = (view = '') => `/static/goods/${shape}-${tone}${view}.svg`
    const pictures = [picture(), picture('-scene')]
    const district = districtIn(place)
    const made = this.release(seller.user_id, {
      id,
      goods_name: name,
      status: ListKind.shared,
      is_sale: 1,
      goods_type: 1,
      price: priceText(price * 100),
      stock: '6',
      pictures,
      detail,
      region: district ? { ...district, detail: '' } : null,
      ...kind,
    })
    made.releasedAt -= (id - firstGoodsId + 1) * dayMs
    made.goods.comments = seedComments(id, 3, pictures.slice(1), this.mall.now())
    if (id % 2) made.followers.add(shopper.user_id)
  }

  private seedOrders() {
    // The promoter buys in the seeded orders too, and gets a copy of the shopper's first address
    // for them.
    const [home] = this.mall.of(addresses).records(shopper.user_id)
    if (home)
      this.mall
        .of(addresses)
        .save(promoter.user_id, { ...home, id: 0, name: '周启航', mobile: promoter.mobile })
    const [lamp, plant, books] = [903, 904, 906]
    // `days` counts back from now: 0.1 is 2.4 hours, 0.001 about 86 seconds.
    const past = [
      { buyer: shopper, goods_id: plant, days: 12, isPaid: true, isSent: true, isReceived: true },
      { buyer: shopper, goods_id: lamp, days: 2, isPaid: true, isSent: true },
      { buyer: shopper, goods_id: plant, days: 0.1, isPaid: true },
      { buyer: promoter, goods_id: books, days: 3, isPaid: true, isSent: true },
      { buyer: promoter, goods_id: books, days: 0.2, isPaid: true },
      { buyer: promoter, goods_id: books, days: 0.001 },
    ]
    past.forEach(({ buyer, goods_id, days, isPaid, isSent, isReceived }, index) => {
      const person = this.mall.of(people).byId(buyer.user_id)
      const [address] = this.mall.of(addresses).of(buyer.user_id)
      if (!person) return
      const data = { goods_id, num: 1, address_id: address?.id, marketing_type: 'MiniMall' }
      const { order } = this.mall.of(orders).create(person, data, 'buy_now')
      const createdAt = this.mall.now() - days * dayMs
      // `create` makes a new order, so its number and times are overwritten here to place it in
      // the past. The one bought 12 days ago was received 9 days ago.
      Object.assign(order, {
        id: firstOrderId + index,
        isExample: true,
        createdAt,
        ...(isPaid && { paidAt: createdAt }),
        ...(isSent && { sentAt: createdAt, waybill: { carrier: '顺丰速运', number: `SF27010${index}` } }),
        ...(isReceived && { receivedAt: createdAt + 3 * dayMs }),
      } satisfies Partial<Order>)
    })
  }

  private seedBids() {
    // The shopper's 110 yuan for the bowl is accepted at once, while the promoter's 50 for the cup
    // stays open. Both goods are shared, for sale and owned by the other person, or `bid` would
    // refuse.
    this.answer(this.bid(shopper.user_id, firstGoodsId, 11_000), true)
    this.bid(promoter.user_id, 907, 5000)
  }
}

export const memberMarket = slice((mall) => new MemberMarket(mall))
