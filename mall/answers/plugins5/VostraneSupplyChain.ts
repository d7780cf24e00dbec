import { cardOrder, ProductType, supplyApi, SupplyStatus } from '@/routes/plugins5/VostraneSupplyChain/api'
import type { SupplyOrder } from '@/routes/plugins5/VostraneSupplyChain/api'
import { answer, refuse, slice } from '../../engine'
import type { Mall, Visit } from '../../engine'
import { dayMs, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { demoPeople } from '../../stock/people/people'
import { recharges } from '../../stock/money/recharges'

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
  cents: number
  sold: number
  stock: number
  /** Given for cards, which are bought in a quantity. */
  least?: number
}

type Kind = [
  cateId: number,
  name: string,
  picture: string,
  faceValue: number,
  cents: number,
  rest?: Partial<Goods>,
]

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

const pictureOf = ({ picture }: Goods) => `/static/icon/${picture}.svg`
const typeOf = ({ least }: Goods) => (least ? ProductType.quantity : ProductType.recharge)
/** Each goods has one specification. */
const skuId = ({ id }: Goods) => id * 10

answer(supplyApi.categories, () => categories)

answer(supplyApi.list, ({ keyword = '', cate_id, product_type, sort_type, sort, ...page }, visit) => {
  const cateId = Number(cate_id) || 0
  const found = visit
    .of(supplyGoods)
    .filter(
      (goods) =>
        goods.name.includes(keyword) &&
        (!cateId || [goods.cateId, Math.floor(goods.cateId / 100)].includes(cateId)) &&
        (!Number(product_type) || typeOf(goods) === Number(product_type)),
    )
  const field = sort_type === 'price' ? 'cents' : 'sold'
  if (sort_type) found.sort((a, b) => (a[field] - b[field]) * (sort === 'desc' ? -1 : 1))
  const rows = found.map((goods) => ({
    id: goods.id,
    goods_name: goods.name,
    cover_pic: pictureOf(goods),
    price: priceText(goods.cents),
    original_price: goods.faceValue,
    sales_num: goods.sold,
    stock: goods.stock,
  }))
  return paged(rows, page)
})

answer(supplyApi.goods, ({ id }, visit) => {
  const goods = visit.of(supplyGoods).find((one) => one.id === Number(id)) ?? refuse('商品不存在')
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

interface Order {
  id: number
  userId: number
  goods: Goods
  num: number
  account?: string
  createdAt: number
  paidAt: number
  cancelledAt: number
}

const payWithinMs = 30 * 60_000
/** Recharges take the supplier a while; cards are there at once. */
const rechargeMs = 60_000

class SupplyOrders {
  readonly all: Order[] = []

  constructor(private readonly mall: Mall) {
    const goods = mall.of(supplyGoods)
    const pasts: [goodsId: number, num: number, daysAgo: number, paid: boolean, account?: string][] = [
      [2, 1, 40, false, '138****0001'],
      [104, 1, 12, true, '13800000001'],
      [9, 5, 3, true],
      [1, 1, 0, false, '13800000001'],
    ]
    for (const [index, [goodsId, num, daysAgo, paid, account]] of pasts.entries()) {
      const found = goods.find(({ id }) => id === goodsId)
      const createdAt = mall.now() - daysAgo * dayMs
      if (found)
        this.add({ id: index + 1, goods: found, num, account, createdAt, paidAt: paid ? createdAt : 0 })
    }
  }

  add(order: Partial<Order> & Pick<Order, 'goods' | 'num'>) {
    const made: Order = {
      id: this.mall.nextId(),
      userId: demoPeople.shopper.user_id,
      createdAt: this.mall.now(),
      paidAt: 0,
      cancelledAt: 0,
      ...order,
    }
    this.all.unshift(made)
    return made
  }

  own(id: number | string, { user }: Visit) {
    const own = this.all.find((order) => order.id === Number(id) && order.userId === user.user_id)
    return own ?? refuse('订单不存在')
  }

  secondsToPay({ createdAt }: Order) {
    return Math.max(0, Math.floor((createdAt + payWithinMs - this.mall.now()) / 1000))
  }

  finishedAt({ goods, paidAt }: Order) {
    return typeOf(goods) === ProductType.recharge ? paidAt + rechargeMs : paidAt
  }

  statusOf(order: Order) {
    if (order.paidAt)
      return this.finishedAt(order) > this.mall.now() ? SupplyStatus.delivering : SupplyStatus.completed
    return order.cancelledAt || !this.secondsToPay(order) ? SupplyStatus.closed : SupplyStatus.unpaid
  }

  /** What the cashier takes the money for. */
  openTrade(order: Order) {
    if (this.statusOf(order) !== SupplyStatus.unpaid) refuse('订单已支付或已关闭')
    const bill = this.mall.of(recharges).open(order.userId, order.goods.cents * order.num, () => {
      order.paidAt = this.mall.now()
    })
    return { trade_no: bill.no, trade_id: bill.id }
  }

  record(order: Order): SupplyOrder {
    const { id, goods, num, account, createdAt, paidAt } = order
    const order_status = this.statusOf(order)
    return {
      id,
      order_no: `QY${String(createdAt).slice(0, 10)}${id}`,
      order_status,
      order_type: typeOf(goods),
      status_txt: { 0: '待付款', 1: '处理中', 4: '已完成', [-4]: '已关闭' }[order_status],
      recharge_account: account,
      image_url: pictureOf(goods),
      title: goods.name,
      display_price: goods.faceValue,
      price: priceText(goods.cents),
      num,
      attr: '标准版',
      pay_money: priceText(goods.cents * num),
      surplus_second: this.secondsToPay(order),
      created_at: timeText(createdAt),
      pay_time: paidAt ? timeText(paidAt) : '',
      finish_time: order_status === SupplyStatus.completed ? timeText(this.finishedAt(order)) : '',
    }
  }
}

const supplyOrders = slice((mall) => new SupplyOrders(mall))

function lineOf({ sku_id, num }: { sku_id: number; num: number }, visit: Visit) {
  const goods = visit.of(supplyGoods).find((one) => skuId(one) === Number(sku_id)) ?? refuse('商品规格不存在')
  const count = Number(num)
  if (!(count >= (goods.least ?? 1))) refuse(`${goods.name}${goods.least ?? 1}件起购`)
  return { goods, num: count }
}

answer(supplyApi.confirm, (line, visit) => {
  const { goods, num } = lineOf(line, visit)
  return { result: num <= goods.stock }
})

answer(supplyApi.create, ({ recharge_account, ...line }, visit) => {
  const { goods, num } = lineOf(line, visit)
  if (num > goods.stock) refuse('库存不足')
  if (typeOf(goods) === ProductType.recharge && !recharge_account) refuse('请输入充值账户')
  goods.stock -= num
  const book = visit.of(supplyOrders)
  const order = book.add({ goods, num, account: recharge_account, userId: visit.user.user_id })
  return { order_id: order.id, surplus_second: book.secondsToPay(order), transaction: book.openTrade(order) }
})

const ownRecords = (visit: Visit) => {
  const book = visit.of(supplyOrders)
  return book.all.filter(({ userId }) => userId === visit.user.user_id).map((order) => book.record(order))
}

answer(supplyApi.orders, ({ order_status, keyword = '', ...page }, visit) =>
  paged(
    ownRecords(visit).filter(
      (order) =>
        (order_status === undefined || order.order_status === Number(order_status)) &&
        `${order.order_no} ${order.title}`.includes(keyword),
    ),
    page,
  ),
)

answer(supplyApi.counts, (_, visit) => {
  const count = (status: number) => ownRecords(visit).filter((order) => order.order_status === status).length
  return {
    unpaid: count(SupplyStatus.unpaid),
    delivering: count(SupplyStatus.delivering),
    completed: count(SupplyStatus.completed),
  }
})

answer(supplyApi.order, ({ order_id }, visit) => {
  const book = visit.of(supplyOrders)
  return book.record(book.own(order_id, visit))
})

answer(supplyApi.cancel, ({ order_id }, visit) => {
  const book = visit.of(supplyOrders)
  const order = book.own(order_id, visit)
  if (book.statusOf(order) !== SupplyStatus.unpaid) refuse('该订单不能取消')
  order.cancelledAt = visit.now
  order.goods.stock += order.num
  visit.msg = '订单已取消'
  return null
})

answer(supplyApi.trade, ({ order_id }, visit) => {
  const book = visit.of(supplyOrders)
  return book.openTrade(book.own(order_id, visit))
})

answer(supplyApi.cards, ({ order_id }, visit) => {
  const book = visit.of(supplyOrders)
  const order = book.own(order_id, visit)
  if (typeOf(order.goods) !== cardOrder || book.statusOf(order) !== SupplyStatus.completed) return []
  return Array.from({ length: order.num }, (_, index) => ({
    res_card_number: `QH${order.id}${String(index + 1).padStart(4, '0')}`,
    res_card_pwd: String(73_190_000 + order.id * 131 + index * 7919),
  }))
})
