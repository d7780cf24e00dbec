/*
 * Plays a supplier of top-ups and cards, from the catalogue to the finished order. Goods live in
 * supplyGoods and orders in supplyOrders; the two are tied by stock, which create takes off and
 * the book's closed hook gives back. An order line is checked by lineOf, both when confirming and
 * when creating. Payment leads to the paid hook, which completes the order at once for cards and
 * through mall.review for recharges. The cards of an order are handed out only once it is
 * completed.
 */
import {
  cardOrder,
  ProductType,
  supplyApi,
  SupplyStatus,
  type SupplyOrder,
} from '@/routes/plugins5/VostraneSupplyChain/api'
import { answer, refuse, slice, type Mall, type Visit } from '../../engine'
import { priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { orderBook, type Booked } from '../../stock/orders/orderBook'

const folder = '/plugins5/VostraneSupplyChain'
sample(`${folder}/catesGoods`, {}, { title: '权益商品' })
sample(`${folder}/phoneRecharge`, {}, { title: '话费充值' })
sample(`${folder}/goodsDetail`, { goods_id: 1 })
sample(`${folder}/goodsDetail`, { goods_id: 9 })
sample(`${folder}/orderList`, { tabIndex: 0 })
sample(`${folder}/orderDetail`, { id: 1 })
sample(`${folder}/orderDetail`, { id: 3 })

// --- what the supplier has ---

/** Ten kinds of membership fill the folded line, an eleventh unfolds it. */
const kinds = {
  影音会员: '视频 音乐 听书 短剧 动漫 体育 纪录片 有声 戏曲 K歌 电台'.split(' '),
  生活缴费: ['话费', '流量', '加油'],
  餐饮券: ['茶饮', '烘焙'],
  礼品卡: [],
}
/**
 * Child ids carry their parent: the second child of category 3 gets 3 * 100 + 2 = 302. The list
 * filter divides by 100 to get back to the parent, so a category must stay below 100 children.
 */
const categories = Object.entries(kinds).map(([name, below], index) => {
  const id = index + 1
  const icon = ['video', 'phone', 'food', ''][index]
  return {
    id,
    name,
    icon: icon && `/static/icon/${icon}.svg`,
    child: below.map((child, at) => ({ id: id * 100 + at + 1, name: child })),
  }
})

interface Goods {
  id: number
  cateId: number
  name: string
  picture: string
  /** In yuan. */
  faceValue: number
  /**
   * Selling price of one piece in cents, unlike faceValue.
   */
  cents: number
  sold: number
  /**
   * Pieces left to order; 0 keeps the goods listed but lets no order through.
   */
  stock: number
  /** Given for cards, which are bought in a quantity. */
  least?: number
}

/**
 * The order of the entries must match the destructuring in supplyGoods. The last one overrides the
 * defaults set there, such as stock.
 */
type Kind = [
  cateId: number,
  name: string,
  picture: string,
  faceValue: number,
  cents: number,
  rest?: Partial<Goods>,
]

/**
 * The position sets the id, so a row put in the middle renumbers those after it. The seeded orders
 * and the samples name goods by id: goods 9 is the ninth row, with a least of 5.
 */
const shelf: Kind[] = [
  [101, '云影视频会员月卡', 'video', 25, 1980],
  [101, '云影视频会员年卡', 'video', 248, 19_800],
  [102, '清音音乐会员月卡', 'music', 15, 1190],
  [103, '松声听书季卡', 'book', 45, 3200],
  [105, '星野动漫会员月卡', 'video', 18, 1380, { stock: 0 }],
  [202, '手机流量包 10GB', 'phone', 50, 3900],
  [203, '加油卡充值', 'card', 200, 19_700],
  [301, '茶饮代金券', 'coffee', 20, 1650, { least: 1 }],
  [301, '茶饮代金券 团购装', 'coffee', 20, 1490, { least: 5 }],
  [302, '烘焙代金券', 'cake', 30, 2480, { least: 2 }],
  [4, '青禾礼品卡', 'gift', 100, 9800, { least: 1 }],
]

/**
 * Ids start at 101 to stay clear of the shelf, whose ids count up from 1. The price is 99.6 cents
 * per yuan, so 30 yuan cost 2988 cents; rounding keeps the cents whole.
 */
const phoneCards = [10, 30, 50, 100, 200, 300].map((yuan, index): Goods => ({
  id: 101 + index,
  cateId: 201,
  name: `手机话费充值 ${yuan}元`,
  picture: 'phone',
  faceValue: yuan,
  cents: Math.round(yuan * 99.6),
  sold: 900 - yuan,
  stock: 999,
}))

/**
 * The spread of rest comes last so that it wins over the defaults: the fifth row ends up with
 * stock 0 instead of 200.
 */
const supplyGoods = slice(() => [
  ...shelf.map(([cateId, name, picture, faceValue, cents, rest], index): Goods => ({
    id: index + 1,
    cateId,
    name,
    picture,
    faceValue,
    cents,
    sold: 1280 - index * 96,
    stock: 200,
    ...rest,
  })),
  ...phoneCards,
])

/**
 * Asks only for something with of, so the seed can pass the mall and a handler its visit.
 */
const goodsWith = (wanted: number | string, mall: Pick<Mall, 'of'>) =>
  mall.of(supplyGoods).find(({ id }) => id === Number(wanted)) ?? refuse('商品不存在')
const pictureOf = ({ picture }: Goods) => `/static/voucher/${picture}.svg`
/**
 * The mere presence of least makes goods a card, so a least of 1 is not redundant: without it the
 * goods would count as a recharge and ask for an account.
 */
const typeOf = ({ least }: Goods) => (least ? ProductType.quantity : ProductType.recharge)
/** Each goods has one specification. */
const skuId = ({ id }: Goods) => id * 10

answer(supplyApi.categories, () => categories)

answer(supplyApi.list, ({ keyword = '', cate_id, product_type, sort_type, sort, ...page }, visit) => {
  const cateId = cate_id || 0
  // A parent category also finds its children: 3 matches 301, as 301 / 100 rounds down to 3.
  // Category 4 has no children, and its goods carry the 4 itself. The comparison is strict, so
  // cate_id has to be a number.
  const found = visit
    .of(supplyGoods)
    .filter(
      (goods) =>
        goods.name.includes(keyword) &&
        (!cateId || [goods.cateId, Math.floor(goods.cateId / 100)].includes(cateId)) &&
        (!product_type || typeOf(goods) === product_type),
    )
  // Any sort_type other than price sorts by sales; without one the shelf order stays.
  const field = sort_type === 'price' ? 'cents' : 'sold'
  if (sort_type) found.sort((a, b) => (a[field] - b[field]) * (sort === 'desc' ? -1 : 1))
  const rows = found.map((goods) => ({
    goods_id: goods.id,
    goods_name: goods.name,
    cover_pic: pictureOf(goods),
    price: priceText(goods.cents),
    original_price: goods.faceValue,
    sales_num: goods.sold,
  }))
  return paged(rows, page)
})

answer(supplyApi.goods, ({ id }, visit) => {
  const goods = goodsWith(id, visit)
  // gallery goes out as JSON text, not as an array, and min_buy_qty is undefined for recharges.
  return {
    id: goods.id,
    goods_name: goods.name,
    cover_pic: pictureOf(goods),
    price: priceText(goods.cents),
    stock: goods.stock,
    product_type: typeOf(goods),
    min_buy_qty: goods.least,
    gallery: JSON.stringify([{ src: pictureOf(goods) }]),
    skus: [{ id: skuId(goods) }],
  }
})

answer(supplyApi.phoneOptions, () =>
  phoneCards.map((goods) => ({
    sku_id: skuId(goods),
    display_price: goods.faceValue,
    price: priceText(goods.cents),
  })),
)

// --- orders ---

interface Purchase {
  goods: Goods
  num: number
  /**
   * Needed for recharges, which create refuses without it; orders for cards may lack it.
   */
  account?: string
  /**
   * Set by the paid hook. The seeded completed order has none, so record falls back to paidAt.
   */
  finishedAt?: number
}

const supplyOrders = orderBook<Purchase>({
  // The seeds follow the rules for new orders: goods 9 are bought from 5 pieces, and goods 104, a
  // recharge, can be waiting for delivery while cards cannot.
  seed: (mall) => [
    { goods: goodsWith(1, mall), num: 1, account: '13800000001', status: SupplyStatus.unpaid },
    { goods: goodsWith(104, mall), num: 1, account: '13800000001', status: SupplyStatus.delivering },
    { goods: goodsWith(9, mall), num: 5, status: SupplyStatus.completed },
    { goods: goodsWith(2, mall), num: 1, account: '138****0001', status: SupplyStatus.closed },
  ],
  cents: ({ goods, num }) => goods.cents * num,
  states: { unpaid: SupplyStatus.unpaid, paid: SupplyStatus.delivering, closed: SupplyStatus.closed },
  paid(order, mall) {
    // A function, so that the clock is read when the order is finished and not when it is paid.
    const finish = () => Object.assign(order, { status: SupplyStatus.completed, finishedAt: mall.now() })
    // Recharges take the supplier a while; cards are there at once.
    if (typeOf(order.goods) === ProductType.recharge) mall.review(finish)
    else finish()
  },
  // Counterpart of the deduction in create; without it a closed order would keep its pieces out of
  // sale.
  closed({ goods, num }) {
    goods.stock += num
  },
})

const statusTexts: Record<number, string> = {
  [SupplyStatus.unpaid]: '待付款',
  [SupplyStatus.delivering]: '处理中',
  [SupplyStatus.completed]: '已完成',
  [SupplyStatus.closed]: '已关闭',
}

/**
 * The finish time is shown only for completed orders, so the fallback to paidAt never makes an
 * order in delivery look finished.
 */
function record(order: Booked<Purchase>): SupplyOrder {
  const { id, goods, num, status, paidAt, finishedAt = paidAt } = order
  return {
    id,
    order_no: order.no,
    order_status: status,
    order_type: typeOf(goods),
    status_txt: statusTexts[status],
    recharge_account: order.account,
    image_url: pictureOf(goods),
    title: goods.name,
    display_price: goods.faceValue,
    price: priceText(goods.cents),
    num,
    attr: '标准版',
    created_at: timeText(order.createdAt),
    pay_time: paidAt ? timeText(paidAt) : '',
    finish_time: status === SupplyStatus.completed ? timeText(finishedAt) : '',
  }
}

/**
 * Finds the goods by specification, so sku_id 90 leads to goods 9, where 4 pieces are refused and
 * 5 pass. Goods without a least start at 1. The negated test refuses a missing num as well. Stock
 * is left to the callers, since they treat a shortage differently.
 */
function lineOf({ sku_id, num }: { sku_id: number; num: number }, visit: Visit) {
  const goods = visit.of(supplyGoods).find((one) => skuId(one) === sku_id) ?? refuse('商品规格不存在')
  const count = num
  if (!(count >= (goods.least ?? 1))) refuse(`${goods.name}${goods.least ?? 1}件起购`)
  return { goods, num: count }
}

// A shortage is a normal answer here, with result false, whereas create refuses it.
answer(supplyApi.confirm, (line, visit) => {
  const { goods, num } = lineOf(line, visit)
  return { result: num <= goods.stock }
})

answer(supplyApi.create, ({ recharge_account, ...line }, visit) => {
  const { goods, num } = lineOf(line, visit)
  if (num > goods.stock) refuse('库存不足')
  if (typeOf(goods) === ProductType.recharge && !recharge_account) refuse('请输入充值账户')
  // Comes after all the refusals above, so that a refused order takes nothing off the stock.
  goods.stock -= num
  const book = visit.of(supplyOrders)
  const order = book.add({ goods, num, account: recharge_account }, visit)
  return {
    order_id: order.id,
    surplus_second: book.secondsToPay(order),
    transaction: { trade_no: book.bill(order.id, visit).trade_no },
  }
})

answer(supplyApi.orders, ({ order_status, keyword = '', ...page }, visit) => {
  const rows = visit.of(supplyOrders).list(visit, order_status).map(record)
  // Number and title are searched as one text, and the filter runs before paging so that the pages
  // hold only matches.
  return paged(
    rows.filter(({ order_no, title }) => `${order_no} ${title}`.includes(keyword)),
    page,
  )
})

answer(supplyApi.counts, (_, visit) => {
  // Uses the same list as the orders answer, so the counters agree with what the tabs show.
  const count = (status: number) => visit.of(supplyOrders).list(visit, status).length
  return {
    unpaid: count(SupplyStatus.unpaid),
    delivering: count(SupplyStatus.delivering),
    completed: count(SupplyStatus.completed),
  }
})

answer(supplyApi.order, ({ order_id }, visit) => record(visit.of(supplyOrders).own(order_id, visit)))
answer(supplyApi.cancel, ({ order_id }, visit) => visit.of(supplyOrders).cancel(order_id, visit))
answer(supplyApi.trade, ({ order_id }, visit) => visit.of(supplyOrders).bill(order_id, visit))

answer(supplyApi.cards, ({ order_id }, visit) => {
  const { id, goods, num, status } = visit.of(supplyOrders).own(order_id, visit)
  // Recharges have no cards, and unfinished orders must not reveal theirs; both get an empty list.
  if (typeOf(goods) !== cardOrder || status !== SupplyStatus.completed) return []
  // Derived from order id and index alone, so asking again gives the same cards. Order 3 starts
  // with QH30001 and QH30002.
  return Array.from({ length: num }, (_, index) => ({
    res_card_number: `QH${id}${String(index + 1).padStart(4, '0')}`,
    res_card_pwd: String(73_190_000 + id * 131 + index * 7919),
  }))
})
